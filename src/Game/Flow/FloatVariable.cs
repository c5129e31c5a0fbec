namespace Ashbrand.Game.Flow;

/// <summary>
/// A number that several things watch, money for instance. The axe has a track of its own, and with
/// it a number of its own.
/// </summary>
public sealed class FloatVariable : DataAsset
{
    public float value;
    public float valueAxe;

    /// <summary>Comes after every write, also when the number stayed the same.</summary>
    public event Action? OnValueChanged;

    public float Value
    {
        get => SessionStatic.Active(ref this.value, ref valueAxe);
        set
        {
            SessionStatic.Active(ref this.value, ref valueAxe) = value;
            FireOnValueChanged();
        }
    }

    public void FireOnValueChanged() => OnValueChanged?.Invoke();
}
