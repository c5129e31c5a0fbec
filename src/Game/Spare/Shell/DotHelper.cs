namespace Ashbrand.Game.Shell;

/// <summary>Nobody calls it.</summary>
public static class DotHelper
{
    public static bool CheckInFront(this Entity you, Entity target, bool canLogLine = false)
    {
        bool isInFront = Vector3.Dot(you.Forward, target.Position - you.Position) >= 0;
        if (canLogLine)
            World.DebugLine(
                you.Position,
                target.Position,
                isInFront ? new Colour(0, 1, 0) : new Colour(1, 0, 0)
            );
        return isInFront;
    }

    /// <summary>Despite its name true for what lies towards +x of somebody who looks along z.</summary>
    public static bool CheckInLeft(this Entity you, Entity target) =>
        Vector3.Dot(you.Up, Vector3.Cross(you.Forward, target.Position - you.Position)) > 0;
}

/// <summary>Nobody calls it.</summary>
public static class RandomExtension
{
    public static void VlGetRandomInt(
        this ref int number,
        int a,
        int b,
        bool isIncludeV2 = false
    ) => number = Dice.Int(a, isIncludeV2 ? b + 1 : b);

    public static void VlGetRandomFloat(this ref float number, float a, float b) =>
        number = Dice.Float(a, b);

    /// <summary>By number, from 0 to the count of names.</summary>
    public static T VlGetRandomEnum<T>()
        where T : struct, Enum =>
        (T)Enum.ToObject(typeof(T), Dice.Int(0, Enum.GetNames<T>().Length));
}
