using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>What may pick things up carries this beside its collider.</summary>
public sealed class CollectableTrigger : Component;

/// <summary>Something to pick up on the road. It pays with the last of the contacts that it takes.</summary>
public sealed class CollectableBase : Component
{
    const int MostCoins = 5;
    const int OreLevel = 1;

    public CollectableTypes collectableType;

    /// <summary>Seen when it is picked up.</summary>
    public Entity? particleTemplate;
    public Vector3 particleOffset;

    /// <summary>Gives it the look of its value.</summary>
    public RigidMaterialSetter? materialSetter;
    public Collider? myCollider;
    public SerializedDictionary<SwordModeTypes, Entity> swordModeRootDict = [];
    public int value;

    /// <summary>A share of the value that comes on top.</summary>
    public float increaseRatePerLevel;

    /// <summary>Contacts that it takes; 0 and 1 are the same.</summary>
    public int hitCountToDeath;

    /// <summary>It can be picked up and pays nothing.</summary>
    public bool fakeCollect;
    public bool changePitch;
    public SfxTypes collectAudio;

    // With every contact but the last.
    public bool stunOnHit;
    public float stunValue = -20;
    public float stunDuration = .2f;
    public Listeners onHitEvent = new();

    /// <summary>Told with the last contact, before it pays.</summary>
    public Listeners onDeathEvent = new();
    public Entity? spawnOnStart;
    public Entity? spawnRoot;

    bool isCollected;

    public int HitCount { get; private set; }
    public Collider? MyCollider => myCollider;

    int PaidValue => Numbers.Round(increaseRatePerLevel * value + value);

    protected override void OnCreated()
    {
        if (materialSetter is { targetMaterialList: { Count: > 0 } looks })
            materialSetter.SetSpecificMaterial(looks[Math.Abs(PaidValue % looks.Count)]);
        spawnOnStart?.Copy(spawnRoot ?? Entity);
        var mode = SessionStatic.EnableAxeProgress
            ? SwordModeHelper.CurrentSwordMode
            : SwordModeTypes.Sword;
        foreach (var (rootMode, root) in swordModeRootDict)
            root.Shown = rootMode == mode;
    }

    public void SetValue(int targetValue) => value = targetValue;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!isCollected && contact.Entity.Get<CollectableTrigger>() != null)
            Touch();
    }

    void Touch()
    {
        HitCount++;
        if (HitCount >= hitCountToDeath)
        {
            onDeathEvent.Raise();
            OnCollect();
            return;
        }
        if (stunOnHit)
            Singleton.Get<Player>()?.StunPlayer(stunValue, stunDuration);
        onHitEvent.Raise();
    }

    public void OnCollect()
    {
        if (isCollected)
            return;
        isCollected = true;
        if (!fakeCollect)
            Pay();
        particleTemplate?.Copy(Entity.Parent, Entity.Position + particleOffset);
        ReactiveMessageHelper.Publish(new OnCollectableCollected(this));
        Entity.Remove();
    }

    void Pay()
    {
        switch (collectableType)
        {
            case CollectableTypes.Ore:
                Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.Add(OreLevel);
                Records.Ore.Save();
                break;
            case CollectableTypes.Durability
                when Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive():
                sword.IncreaseDurability(PaidValue, false);
                break;
            case CollectableTypes.Money:
                PayMoney(PaidValue);
                break;
        }
    }

    /// <summary>
    /// A few coins fly, each worth the same; what cannot be shared out is paid beside them.
    /// </summary>
    void PayMoney(int amount)
    {
        if (amount <= 0 || Singleton.Get<ScoreManager>() is not { } scores)
            return;
        int rest = amount;
        if (CoinSpawner.Instance is { } coins)
        {
            int count = Math.Min(amount, MostCoins);
            coins.SpawnCoins(Entity.Position, count, amount / count);
            rest = amount % count;
        }
        if (rest > 0)
            scores.IncreaseScore(rest);
        PublisherEvents.VelmorTransactionEvent(
            "Money",
            amount,
            Numbers.Round(scores.GameScore.Value),
            "Collect"
        );
    }
}
