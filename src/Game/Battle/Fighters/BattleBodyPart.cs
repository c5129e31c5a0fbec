namespace Ashbrand.Game.Battle;

/// <summary>One rigid part of a body.</summary>
public sealed class BattleBodyPart : Component
{
    const float SecondsBack = 1;

    /// <summary>Where it belongs.</summary>
    public Entity? parent;
    public Body? rb;
    public Renderer? mRenderer;

    /// <summary>How it flies when the body falls apart, in metres a second of the body's space.</summary>
    public Vector3 burst;

    Tween? moving;
    Tween? turning;
    Colour? originalColor;

    protected override void OnSwitchedOff() => StopReset();

    void StopReset()
    {
        moving.Stop();
        turning.Stop();
    }

    public void DropBodyPart()
    {
        StopReset();
        var around = parent?.Rotation ?? Quaternion.Identity;
        Entity.SetParent(null);
        if (rb == null)
            return;
        rb.Add(Vector3.Transform(burst, around), Push.Speed);
        rb.AddTurn(Dice.InBall() * burst.Length(), Push.Speed);
        rb.Held = false;
        rb.HasGravity = true;
    }

    public void ResetBodyPart()
    {
        if (rb != null)
        {
            rb.Held = true;
            rb.HasGravity = false;
        }
        if (parent.IsAlive())
            Entity.SetParent(parent);
        moving = Tween.MoveLocal(Entity, Vector3.Zero, SecondsBack).With(Ease.InOutCubic);
        turning = Tween.TurnLocal(Entity, Vector3.Zero, SecondsBack).With(Ease.InOutCubic);
    }

    /// <summary>The more opaque the colour, the less is left of the part's own.</summary>
    public void ChangeColor(Colour color)
    {
        if (mRenderer == null)
            return;
        var material = mRenderer.Own[0];
        var own = originalColor ??= material.Colour;
        material.Colour = Mix.Of(own, color with { A = own.A }, color.A);
    }

    public void ReturnToOriginalColor()
    {
        if (mRenderer != null && originalColor is { } colour)
            mRenderer.Own[0].Colour = colour;
    }
}
