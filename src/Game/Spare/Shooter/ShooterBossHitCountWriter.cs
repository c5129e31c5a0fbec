/*
 * Writes the boss's hit count between prefix and suffix on each `Hit` and `MagicButtonClicked`.
 * Without a controller the number is left out and only prefix and suffix appear.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>Nobody calls it.</summary>
public sealed class ShooterBossHitCountWriter : ShooterBossComponentBase
{
    public WorldText? hitText;
    public string prefix = "";
    public string suffix = "";

    public override void Hit() => Write();

    public override void MagicButtonClicked(ShooterBossController target) => Write();

    public void Write() => hitText?.Text = $"{prefix}{shooterBossController?.HitCount}{suffix}";
}
