namespace Ashbrand.Engine;

/// <summary>
/// A number that pops up at a place, rises, fades and hides until it is needed again. This one is the
/// template; the `WorldText` beside it says how it looks.
/// </summary>
public sealed class FloatingNumber : Component
{
    const float PopSeconds = .18f;
    const float FadeShare = .6f;
    const float LetterHeight = .45f;

    public float Seconds = .9f;

    /// <summary>Metres.</summary>
    public float Rise = 1.2f;

    /// <summary>Before and after the number.</summary>
    public string Prefix = "+";
    public string Suffix = "";

    /// <summary>Copies that have faded.</summary>
    readonly Stack<FloatingNumber> idle = [];
    FloatingNumber? template;

    bool isFlying;
    float age;
    Vector3 start;
    Vector3 size;
    WorldText? text;

    public FloatingNumber Show(float number, Vector3 at) =>
        Show(Prefix + Numbers.Text(number, "0") + Suffix, at);

    /// <summary>With a text instead of the number.</summary>
    public FloatingNumber Show(string text, Vector3 at)
    {
        var copy = TakeIdle() ?? MakeCopy();
        copy.Entity.Position = at;
        copy.Entity.Shown = true;
        copy.Fly(text);
        return copy;
    }

    /// <summary>Those of an earlier scene went with it.</summary>
    FloatingNumber? TakeIdle()
    {
        while (idle.TryPop(out var copy))
            if (copy.IsAlive())
                return copy;
        return null;
    }

    FloatingNumber MakeCopy()
    {
        var copy = this.Copy(null, Vector3.Zero);
        copy.template = this;
        copy.size = copy.Entity.LocalScale;
        return copy;
    }

    void Fly(string words)
    {
        text ??= Get<WorldText>() ?? NewText();
        text.Text = words;
        isFlying = true;
        age = 0;
        start = Entity.LocalPosition;
        Show();
    }

    WorldText NewText() =>
        Entity.Add<WorldText>(text =>
        {
            text.Height = LetterHeight;
            text.FacesCamera = text.OnTop = true;
        });

    protected internal override void OnFrame()
    {
        if (!isFlying)
            return;
        age += Clock.Delta;
        Show();
        if (age >= Seconds)
            Rest();
    }

    void Rest()
    {
        isFlying = false;
        Entity.Shown = false;
        template?.idle.Push(this);
    }

    void Show()
    {
        float share = Math.Clamp(age / Seconds, 0, 1);
        float rest = 1 - share;
        Entity.LocalPosition = start + new Vector3(0, Rise * (1 - rest * rest), 0);
        Entity.LocalScale = size * PopSize(Math.Clamp(age / PopSeconds, 0, 1));
        float opacity = Math.Clamp((1 - share) / (1 - FadeShare), 0, 1);
        text!.Colour = text.Colour with { A = opacity };
        text.Edge = text.Edge with { A = opacity };
        if (text.LowerColour is { } lower)
            text.LowerColour = lower with { A = opacity };
    }

    /// <summary>A little too large on the way, then exactly right.</summary>
    static float PopSize(float share)
    {
        const float Over = 1.7f;
        float rest = share - 1;
        return .3f + .7f * (1 + (Over + 1) * rest * rest * rest + Over * rest * rest);
    }
}
