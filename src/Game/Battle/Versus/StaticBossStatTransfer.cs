using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>The boss that was rolled last, on his way from the versus popup into the arena.</summary>
public static class StaticBossStatTransfer
{
    public static int Power { get; set; }
    public static int Health { get; set; }
    public static int Speed { get; set; }
    public static int Length { get; set; }
    public static int Width { get; set; }

    /// <summary>What the boss wears.</summary>
    public static List<ArmorPieceData> bossArmors { get; } = [];

    public static int SwordElementIndex { get; set; }

    /// <summary>Nobody has fought this one yet. An arena that opens without a boss rolls its own.</summary>
    public static bool IsWaiting { get; set; }

    static StaticBossStatTransfer() => Clear();

    [OnReset]
    static void Clear()
    {
        Power = Health = Speed = Length = Width = 1;
        bossArmors.Clear();
        SwordElementIndex = 0;
        IsWaiting = false;
    }
}
