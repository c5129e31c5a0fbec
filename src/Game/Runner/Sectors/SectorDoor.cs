using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>The door to the next sector. It says what comes and gives the road its colour.</summary>
public sealed partial class SectorDoor : DoorBase
{
    const int LevelDoorIndex = 0;
    const int BonusDoorIndex = 1;

    /// <summary>What the sides of the road wear behind a level door, by level.</summary>
    public List<Material> roadMaterialList = [];

    /// <summary>The models of a level door and of a bonus door.</summary>
    public List<Entity> doorRootsList = [];

    /// <summary>Its materials go with those of the road.</summary>
    public RigidMaterialSetter? materialSetter;
    public SectorTypes sectorType;
    public Material? bonusRoadMaterial;
    public Material? bonusDoorMaterial;
    public Material? bossRoadMaterial;
    public Material? bossDoorMaterial;

    /// <summary>What the sides of the road wear behind this door.</summary>
    public Material? SelectedRoadMaterial { get; set; }

    /// <summary>The next sector belongs to the same level.</summary>
    public bool IgnoreLevelUp { get; set; }

    public void ChangeSectorType(SectorTypes type) => sectorType = type;

    public void BuildDoor(SectorTypes targetSectorType)
    {
        ChangeSectorType(targetSectorType);
        switch (targetSectorType)
        {
            case SectorTypes.Boss:
                break;
            case SectorTypes.Bonus:
                OpenBonusDoor();
                break;
            case SectorTypes.Level:
                OpenLevelDoor();
                break;
            default:
                throw new ArgumentOutOfRangeException(
                    nameof(targetSectorType),
                    targetSectorType,
                    null
                );
        }
        if (Singleton.Get<GameManagerBase>() is { } game)
        {
            SetDoorMaterial();
            Announce(game);
        }
        SetTitle(
            targetSectorType switch
            {
                SectorTypes.Boss => "BOSS BATTLE",
                SectorTypes.Bonus => "BONUS",
                _ => $"LEVEL {NextLevel}",
            }
        );
    }

    /// <summary>The number on the door; players count levels from 1.</summary>
    static int NextLevel => (Singleton.Get<SectorManager>()?.CurrentSectorLevel ?? 0) + 2;

    public void OpenLevelDoor() => ShowOnly(LevelDoorIndex);

    public void OpenBonusDoor() => ShowOnly(BonusDoorIndex);

    void ShowOnly(int index)
    {
        for (int i = 0; i < doorRootsList.Count; i++)
            doorRootsList[i].Shown = i == index;
    }

    public void SetDoorMaterial()
    {
        (SelectedRoadMaterial, var doorMaterial) = sectorType switch
        {
            SectorTypes.Boss => (bossRoadMaterial, bossDoorMaterial),
            SectorTypes.Bonus => (bonusRoadMaterial, bonusDoorMaterial),
            _ => LevelMaterials(Records.Core.ActiveSectorLevel),
        };
        materialSetter?.SetSpecificMaterial(doorMaterial);
    }

    (Material? Road, Material? Door) LevelMaterials(int level)
    {
        if (roadMaterialList.Count == 0)
            return default;
        int index = Math.Max(level, 0) % roadMaterialList.Count;
        var doors = materialSetter?.targetMaterialList ?? [];
        if (index >= doors.Count)
            index = 0;
        return (roadMaterialList[index], doors.Count > 0 ? doors[index] : null);
    }

    /// <summary>The first door of a scene colours the road that is already there.</summary>
    void Announce(GameManagerBase game)
    {
        if (game.IsFirstSectorSet)
            return;
        game.IsFirstSectorSet = true;
        ReactiveMessageHelper.Publish(
            new OnSectorDoorBuiltREvent(this, sectorType, SelectedRoadMaterial)
        );
    }

    protected override void OnDoorTriggered(in Contact contact) =>
        ReactiveMessageHelper.Publish(
            new OnSectorDoorTriggeredREvent(this, sectorType, SelectedRoadMaterial)
        );
}
