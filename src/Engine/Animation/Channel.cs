using System.Runtime.CompilerServices;

namespace Ashbrand.Engine;

/// <summary>One value that motions write. Two tracks that mean the same value find equal channels.</summary>
abstract record Channel
{
    /// <summary>Up to four numbers, so that all kinds can be mixed alike.</summary>
    public abstract Vector4 Value { get; set; }

    /// <summary>The value for the numbers of a track.</summary>
    public virtual Vector4 Of(Vector3 numbers) => new(numbers, 0);

    public virtual Vector4 Mix(Vector4 from, Vector4 to, float share) =>
        Vector4.Lerp(from, to, share);

    /// <summary>
    /// The entity itself for "", else the first one of exactly this name below, hidden or not.
    /// </summary>
    public static Entity? Named(Entity player, string name)
    {
        if (name.Length == 0 || player.Name == name)
            return player;
        foreach (var child in player.Children)
            if (Named(child, name) is { } found)
                return found;
        return null;
    }
}

sealed record PositionChannel(Entity Entity) : Channel
{
    public override Vector4 Value
    {
        get => new(Entity.LocalPosition, 0);
        set => Entity.LocalPosition = value.AsVector3();
    }
}

sealed record RotationChannel(Entity Entity) : Channel
{
    public override Vector4 Value
    {
        get => Entity.LocalRotation.AsVector4();
        set => Entity.LocalRotation = value.AsQuaternion();
    }

    public override Vector4 Of(Vector3 numbers) => Entity.RotationOf(numbers).AsVector4();

    /// <summary>The shorter way.</summary>
    public override Vector4 Mix(Vector4 from, Vector4 to, float share) =>
        Quaternion.Lerp(from.AsQuaternion(), to.AsQuaternion(), share).AsVector4();
}

sealed record ScaleChannel(Entity Entity) : Channel
{
    public override Vector4 Value
    {
        get => new(Entity.LocalScale, 0);
        set => Entity.LocalScale = value.AsVector3();
    }
}

sealed record ShownChannel(Entity Entity) : Channel
{
    public override Vector4 Value
    {
        get => new(Entity.Shown ? 1 : 0, 0, 0, 0);
        set => Entity.Shown = value.X >= .5f;
    }
}

sealed record WeightChannel(Renderer Renderer, int Shape) : Channel
{
    public override Vector4 Value
    {
        get => new(Renderer.GetWeight(Shape), 0, 0, 0);
        set => Renderer.SetWeight(Shape, value.X);
    }
}

sealed record FieldChannel<T>(T Owner, Motion.FieldOf<T> Field) : Channel
    where T : Component
{
    public override Vector4 Value
    {
        get => new(Field(Owner), 0, 0, 0);
        set => Field(Owner) = value.X;
    }

    /// <summary>Two motions name the same field with two delegates.</summary>
    public bool Equals(FieldChannel<T>? other) =>
        other != null
        && Owner == other.Owner
        && Unsafe.AreSame(ref Field(Owner), ref other.Field(Owner));

    public override int GetHashCode() => Owner.GetHashCode();
}
