namespace Ashbrand.Game.Battle;

/// <summary>Dresses a fighter, and strikes his armour off as his health falls.</summary>
public sealed class BattleCharacterArmorHandler : Component
{
    BattleCharacter character = null!;

    /// <summary>Pieces that still stand, of those that he came with.</summary>
    int current;
    int most;

    public Listeners OnArmorBreak { get; } = new();

    protected override void OnSwitchedOff() => OnArmorBreak.Clear();

    public void Init(BattleCharacter battleCharacter)
    {
        character = battleCharacter;
        SetArmors();
    }

    /// <summary>A piece that doesn't exist ends it: the rest stays uncounted.</summary>
    public void SetArmors()
    {
        var slots = character.armorSlotManager!;
        slots.PopulateSlotTypeAndSlotArmorDict();
        slots.OnArmorReset.Add(IncreaseCurrentArmor);
        foreach (var data in character.battleStats.armorPieces.ToArray())
        {
            if (character.armorAttackCatalog?.GetArmorSet(data.setType) is not { } set)
            {
                Log.Error("Armor set data is null");
                return;
            }
            if (set.GetArmorPiece(data.slotType) is not { } piece)
            {
                Log.Error("Armor piece in data is null");
                return;
            }
            most++;
            AddArmor(piece);
        }
        current = most;
    }

    public void AddArmor(BattleArmorPiece armorPiece)
    {
        character.armorSlotManager?.AddArmor(armorPiece);
        character.OnAddArmor.Raise(armorPiece);
    }

    public void AddMultipleArmor(BattleMultipleArmorPieces multiplePieces)
    {
        foreach (var piece in multiplePieces.armorPieces)
            AddArmor(piece);
    }

    public void IncreaseCurrentArmor() => current++;

    /// <summary>The first scratch takes one more than its share.</summary>
    public void BreakArmor()
    {
        if (current <= 0)
            return;
        int goal =
            character.MaxHealth > 0 ? most * character.CurrentHealth / character.MaxHealth : 0;
        if (goal >= current)
            return;
        for (int left = current - goal + 1; left > 0; left--)
        {
            character.armorSlotManager?.BreakRandomArmor(Entity.Position);
            OnArmorBreak.Raise();
        }
        current = Math.Max(0, goal - 1);
    }
}
