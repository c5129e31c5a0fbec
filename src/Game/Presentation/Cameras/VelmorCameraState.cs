namespace Ashbrand.Game.Presentation;

/// <summary>The views of a scene. The name is that of the shot, the number its place in the rig.</summary>
public enum VelmorCameraState
{
    Preparing = 0,
    Start = 1,
    Game = 2,
    BeforeBonus = 3,
    Bonus = 4,
    Finish = 5,
    Special1 = 6,
    Special2 = 7,
    Special3 = 8,
    HighScore_1 = 9,
    HighScore_2 = 10,
    HighScore_3 = 11,
    VerticalRotation = 12,
    Sharpener = 13,
    Battle = 14,
    Horizontal_HighScore_1 = 15,
    Horizontal_HighScore_2 = 16,
    Horizontal_HighScore_3 = 17,
}
