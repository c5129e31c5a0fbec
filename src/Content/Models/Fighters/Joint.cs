namespace Ashbrand.Content.Models;

/// <summary>
/// The rigid parts of a fighter. Each part turns about its own joint; parents come before children.
/// </summary>
public enum Joint
{
    Hips,
    Chest,
    Head,
    LeftUpperArm,
    LeftLowerArm,
    LeftHand,
    RightUpperArm,
    RightLowerArm,
    RightHand,
    LeftThigh,
    LeftShin,
    LeftFoot,
    RightThigh,
    RightShin,
    RightFoot,
}
