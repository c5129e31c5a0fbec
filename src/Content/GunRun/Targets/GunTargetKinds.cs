using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// How tough a target is: all of a kind have the same worth, and several looks. The game adds 7 to the
/// health.
/// </summary>
sealed record GunTargetKind(
    string Name,
    float Health,
    float Reward,
    float Stun,
    string BulletSound,
    string[] Props
)
{
    public static readonly GunTargetKind Crate = new(
        "crate",
        Health: 0,
        Reward: 2,
        Stun: 0,
        "SFX_BulletWood",
        ["crate", "pumpkin", "box", "melon", "flowerpot", "cactus", "lantern"]
    );
    public static readonly GunTargetKind Barrel = new(
        "barrel",
        Health: 9,
        Reward: 4,
        Stun: -8,
        "SFX_BulletWood",
        ["barrel", "drum", "log", "jug"]
    );
    public static readonly GunTargetKind Statue = new(
        "statue",
        Health: 33,
        Reward: 14,
        Stun: -12,
        "SFX_BulletStone",
        ["ice", "dummy", "hydrant", "churn"]
    );
    public static readonly GunTargetKind Safe = new(
        "safe",
        Health: 83,
        Reward: 36,
        Stun: -15,
        "SFX_BulletMetal",
        ["safe"]
    );

    public static readonly GunTargetKind[] All = [Crate, Barrel, Statue, Safe];

    /// <summary>Levels differ in what stands on them.</summary>
    public string PathOf(int look) => $"GunRun/Targets/{Name}/{Props[look % Props.Length]}";
}

/// <summary>What one target looks like, whole and broken.</summary>
sealed record GunTargetLook(Prop Prop, CutStyle Cut, Spray Spray, Colour[] Colours)
{
    static readonly Prop safe = new("safe", RoadThings.Safe, new(0xFFD64A, (.08f, 0x2F3A94)));

    public static GunTargetLook Of(string prop)
    {
        if (prop == safe.Name)
            return new(
                safe,
                CutStyle.Shards,
                Spray.Coins,
                [Colour.Of(0xFFE27A), Colour.Of(0x6E83F2), Colour.Of(0x4A5BC8)]
            );
        var kind = TargetKinds.All.First(kind => kind.Name == prop);
        // So many burst at once that dust would hide the road.
        var spray = kind.Spray is Spray.Dust ? Spray.Chips : kind.Spray;
        return new(PropLibrary.Of(prop), kind.Cut, spray, kind.Colours);
    }
}
