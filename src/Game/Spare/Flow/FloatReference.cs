namespace Ashbrand.Game.Flow;

public enum ReferenceType
{
    Constant = 0,
    Data = 1,
}

/// <summary>
/// A number that content writes down in place or takes from a shared variable.
/// Nobody calls it.
/// </summary>
public sealed class FloatReference
{
    public ReferenceType referenceType;
    public FloatVariable? data;
    public float constant;

    public float Value
    {
        get => referenceType == ReferenceType.Constant ? constant : Data.Value;
        set
        {
            if (referenceType == ReferenceType.Constant)
                constant = value;
            else
                Data.Value = value;
        }
    }

    FloatVariable Data =>
        referenceType == ReferenceType.Data
            ? data ?? throw new NullReferenceException("variable data is null")
            : throw new ArgumentOutOfRangeException(nameof(referenceType));
}
