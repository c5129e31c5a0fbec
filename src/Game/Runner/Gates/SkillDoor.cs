using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

/// <summary>The better half of a pair raises a part of the sword, the other one lowers it.</summary>
public class SkillDoor : DoorBase
{
    public SwordPartsType targetSwordType;

    /// <summary>What is written on the gate; the sign decides.</summary>
    public int displayValue;

    /// <summary>What it does: a share of the part's value.</summary>
    public float realValuePercent;
    public WorldText? valueTextField;
    public SerializedDictionary<SwordPartsType, string> doorTitleDict = [];
    public Entity? positiveRoot;
    public Entity? negativeRoot;

    /// <summary>The other gate of the pair.</summary>
    public SkillDoor? connectedDoor;

    public bool IsPositive => displayValue >= 0;

    protected override void OnFirstFrame() => Build();

    public void Build()
    {
        positiveRoot?.Shown = IsPositive;
        negativeRoot?.Shown = !IsPositive;
        SetTitle(doorTitleDict.GetValueOrDefault(targetSwordType, targetSwordType.ToString()));
        valueTextField?.Text = displayValue > 0 ? $"+{displayValue}" : $"{displayValue}";
    }

    protected override void OnDoorTriggered(in Contact contact)
    {
        if (connectedDoor.IsAlive())
            connectedDoor.DisableDoor();
        PlayFx.Play(IsPositive ? "SFX_GateUp" : "SFX_GateDown", changePitch: false);
        if (Singleton.Get<Player>() is not { } player)
            return;
        player.BoingPlayer();
        Change(player.MeltedSword);
        Change(player.CloneSword);
        ReactiveMessageHelper.Publish(new SkillDoorPassedREvent(this));
    }

    void Change(SwordBase? sword)
    {
        if (!sword.IsAlive())
            return;
        sword.IncreaseSwordPartValue(
            targetSwordType,
            IsPositive ? realValuePercent : -realValuePercent
        );
        sword.RefreshSword(smooth: false, ignoreElemental: false);
    }
}

/// <summary>Gates side by side.</summary>
public sealed class SkillChunkGroup : ChunkGroupDoor
{
    public List<SkillDoor> skillDoorsList = [];

    public override void Build()
    {
        base.Build();
        foreach (var door in skillDoorsList)
            door.Build();
    }
}
