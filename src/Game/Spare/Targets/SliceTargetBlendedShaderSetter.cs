/*
 * Drives material numbers from a target's lost health. Each sword hit hands current and maximum
 * health to all the actions, and each tweens from the value its material has now, so a hit during
 * a running tween goes on without a jump. Switching off stops the tweens.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>A number of a material that follows the health of a target.</summary>
public sealed class ShaderAction
{
    const float Seconds = .15f;

    public Renderer? renderer;
    public int materialIndex;
    public string shaderKey = "";

    /// <summary>With full health and with none.</summary>
    public Vector2 beginToEnd = new(0, 1);

    Tween? filling;

    public void Fill(float currentHealth, float maxHealth)
    {
        // Comes before the early return, so an older tween ends even when no new one can start.
        KillTween();
        if (!renderer.IsAlive() || materialIndex >= renderer.Own.Count)
            return;
        var material = renderer.Own[materialIndex];
        // With 75 of 100 health left this is .25; a maximum of 0 counts as all lost instead of
        // dividing by zero.
        float lost = maxHealth == 0 ? 1 : 1 - currentHealth / maxHealth;
        filling = Tween.Value(
            material.GetNumber(shaderKey),
            (float)Mathc.Map(lost, 0, 1, beginToEnd.X, beginToEnd.Y),
            Seconds,
            value => material.Set(shaderKey, value)
        );
    }

    public void KillTween() => filling.Stop();
}

/// <summary>Nobody calls it.</summary>
public sealed class SliceTargetBlendedShaderSetter : SliceTargetHealthChecker
{
    public List<ShaderAction> shaderActionList = [];

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        foreach (var action in shaderActionList)
            action.KillTween();
    }

    protected override void OnSwordHit()
    {
        if (!sliceTarget.IsAlive())
            return;
        foreach (var action in shaderActionList)
            action.Fill(sliceTarget.CurrentHealth, sliceTarget.MaxHealth);
    }
}
