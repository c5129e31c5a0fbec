/*
 * Answers each passed gate with a number, sparks and a spreading shell, coloured by whether the
 * door is positive. Build hangs the number under the runner and the shell and sparks under the
 * blade, then hands them to the component on the runner. From then on the door message drives it
 * all: Show sets text and colours and starts the tweens, which do the rest frame by frame. A loss
 * also kicks the view through CutFeel, while a gain makes the melted sword flash if there is one.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Run;

/// <summary>What a gate gave or took: it rises from the sword, with light around it or with a red jolt.</summary>
public sealed class GateGain : Component
{
    const float Jolt = 2.2f;
    const float FlashSeconds = .45f;
    const float ShellSeconds = .35f;

    const float NumberSeconds = 1.2f;
    const float Rise = 1.3f;

    /// <summary>
    /// Measured from the runner; with Rise the number climbs from 2.4 to 3.7.
    /// </summary>
    static readonly Vector3 aboveBlade = new(0, 2.4f, 3);

    /// <summary>
    /// Build fills these four, and Show uses them unchecked, so whoever adds this component
    /// otherwise has to set them before the first gate.
    /// </summary>
    public Particles Gained = null!;
    public Particles Lost = null!;
    public LightPanel Shell = null!;
    public WorldText Number = null!;

    readonly BusListener bus = new();
    Tween? rising;

    public static void Build(Entity runner, Entity blade)
    {
        var shell = Entity
            .New("Gate shell", blade)
            .Add<LightPanel>(it =>
            {
                it.Kind = LightKind.Shell;
                it.Size = new Vector2(3.6f);
            });
        shell.Entity.Shown = false;
        var number = Entity
            .New("Gate number", runner)
            .Add<WorldText>(text =>
            {
                text.Height = .44f;
                text.Box = new Vector2(3.5f, 1);
                text.EdgeWidth = .1f;
                text.FacesCamera = text.OnTop = true;
            });
        runner.Add<GateGain>(it =>
        {
            it.Number = number;
            it.Shell = shell;
            it.Gained = Sparks(blade, "Gate gain", -5, 0xE8FFFF, 0x4BE7FF, 0x2E8BFF);
            it.Lost = Sparks(blade, "Gate loss", 9, 0xFFD0A0, 0xFF5A5A, 0xFF2F5E);
        });
    }

    /// <summary>Light things rise, heavy ones fall.</summary>
    static Particles Sparks(Entity blade, string name, float gravity, params int[] colours) =>
        Entity
            .New(name, blade)
            .Add<Particles>(it =>
            {
                // The sparks wait for Show, which plays one of the two sets for each gate.
                it.PlaysAtStart = false;
                it.Follows = true;
                it.Seconds = .2f;
                it.Bursts = [new(0, 30), new(.12f, 20)];
                it.Shape = BirthShape.Ball;
                it.Extent = new Vector3(.7f);
                it.Speed = new(.5f, 2.5f);
                it.Life = new(.4f, .9f);
                it.Size = new(.1f, .3f);
                it.Gravity = gravity;
                it.Sprite = Sprite.Star;
                it.Light = .6f;
                it.Palette = [.. colours.Select(colour => Colour.Of(colour))];
            });

    protected override void OnCreated() => bus.Hear<SkillDoorPassedREvent>(Show);

    void Show(SkillDoorPassedREvent message)
    {
        var door = message.Door;
        bool isGain = door.IsPositive;
        Number.Text = $"{(isGain ? "+" : "")}{door.displayValue} {door.NameTextField?.Text}";
        // Has to come before the tween, because PlaceNumber reads the value of LowerColour, and it
        // brings back the opacity that the last number lost.
        Colours(isGain ? GateColours.Raise : GateColours.Lower);
        // Gates share one number, so the former rise must end before the next begins, or both
        // would place it.
        rising.Stop();
        rising = Tween.Value(0, 1, NumberSeconds, PlaceNumber).With(Ease.OutCubic);
        (isGain ? Gained : Lost).Play();
        Spread(isGain ? 0x4BE7FF : 0xFF2F5E);
        // Kick drops this jolt while a stronger one still lasts: a breaking sword's 3 falls below
        // 2.2 after about .03 seconds.
        if (!isGain)
            Get<CutFeel>()?.Kick(Jolt);
        else if (Singleton.Get<Player>()?.MeltedSword is { } sword)
            Shine(sword.Entity.AllBelow<Renderer>());
    }

    void Colours(GateColours colours)
    {
        (Number.Colour, Number.LowerColour) = (Colour.White, Colour.Of(colours.FieldTop));
        Number.Edge = Colour.Of(colours.Outline);
    }

    void PlaceNumber(float share)
    {
        // The words are as wide as the picture.
        float x = Engine.World.Camera!.Entity.Position.X - Entity.Position.X;
        var place = Number.Entity;
        place.LocalPosition = aboveBlade + new Vector3(x, Rise * share, 0);
        // Grows from .3 to full size by a share of .25.
        place.LocalScale = new Vector3(Math.Clamp(share * 4, .3f, 1));
        // Stays opaque up to a share of 11/12, then fades. As OutCubic slows towards the end, that
        // share comes after about .68 of the 1.2 seconds, which leaves some .5 seconds for fading.
        float opacity = Math.Clamp((1 - share) * 12, 0, 1);
        Number.Colour.A = opacity;
        Number.Edge.A = opacity;
        Number.LowerColour = Number.LowerColour!.Value.Fade(opacity);
    }

    /// <summary>
    /// InQuad keeps the flash bright at first: halfway through the time it is still at .75.
    /// </summary>
    static void Shine(List<Renderer> blade) =>
        Tween
            .Value(
                1,
                0,
                FlashSeconds,
                share =>
                {
                    foreach (var renderer in blade)
                        renderer.Flash = share;
                }
            )
            .With(Ease.InQuad);

    void Spread(int colour)
    {
        Shell.Entity.Shown = true;
        Tween
            .Value(
                0,
                1,
                ShellSeconds,
                share =>
                {
                    // Grows from .4 to 1.4 of its size while it fades out, and is hidden again
                    // when done.
                    Shell.Entity.LocalScale = new Vector3(.4f + share);
                    Shell.First = Shell.Second = Shell.Rim = Colour.Of(colour).Fade(1 - share);
                }
            )
            .With(Ease.OutQuad)
            .WhenDone(() => Shell.Entity.Shown = false);
    }
}
