using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Lets earned money fly to the counter, and holds the numbers that pop out of what is hit. Each has a
/// twin for the axe's track.
/// </summary>
public sealed class CoinSpawner : Component
{
    /// <summary>More than this would hide the screen.</summary>
    const int MostFlying = 12;

    const string PendingKey = "CoinsOnTheirWay";

    public CoinSpawnerData? coinSpawnerData;

    public FloatingNumber? damageNumber;
    public FloatingNumber? damageNumberBonus;
    public FloatingNumber? damageNumberVerticalCut;
    public FloatingNumber? damageNumberVerticalCutBonus;
    public FloatingNumber? damageNumberAxe;
    public FloatingNumber? damageNumberBonusAxe;
    public FloatingNumber? damageNumberVerticalCutAxe;
    public FloatingNumber? damageNumberVerticalCutBonusAxe;

    /// <summary>Flies from where it stands and pays when the first coin arrives.</summary>
    public Burst? coinBurst;
    public Burst? coinBurstAxe;

    /// <summary>Flies from a place of the world, for money that is paid at once.</summary>
    public Burst? collectBurst;
    public Burst? collectBurstAxe;

    /// <summary>Coins of a burst that names no count.</summary>
    public int burstCount = 10;

    Camera? mainCamera;
    Burst? heard;

    /// <summary>On its way to the counter. Who is cut off meanwhile gets it at the next start.</summary>
    static float Pending
    {
        get => Preferences.GetFloat(PendingKey);
        set
        {
            Preferences.Set(PendingKey, value);
            Preferences.Flush();
        }
    }

    public static CoinSpawner? Instance { get; private set; }

    static bool IsAxe => SessionStatic.IsAxeProgressActive;

    /// <summary>None pops out, as where a result stands on the road.</summary>
    public bool HidesNumbers { get; set; }

    public FloatingNumber? DamageNumber => Number(damageNumber, damageNumberAxe);
    public FloatingNumber? DamageNumberBonus => Number(damageNumberBonus, damageNumberBonusAxe);
    public FloatingNumber? DamageNumberVerticalCut =>
        Number(damageNumberVerticalCut, damageNumberVerticalCutAxe);
    public FloatingNumber? DamageNumberVerticalCutBonus =>
        Number(damageNumberVerticalCutBonus, damageNumberVerticalCutBonusAxe);
    public Burst? CoinBurst => IsAxe ? coinBurstAxe : coinBurst;
    public Burst? CollectBurst => IsAxe ? collectBurstAxe : collectBurst;

    FloatingNumber? Number(FloatingNumber? usual, FloatingNumber? ofAxe)
    {
        if (HidesNumbers)
            return null;
        return IsAxe ? ofAxe : usual;
    }

    protected override void OnCreated()
    {
        Instance = this;
        mainCamera = World.Camera;
        heard = CoinBurst;
        heard?.Arrived.Add(PayPending);
        Prepare(CoinBurst);
        Prepare(CollectBurst);
        PayPending();
    }

    /// <summary>What still flies when the scene ends is paid too.</summary>
    protected override void OnSwitchedOff() => PayPending();

    void Prepare(Burst? burst)
    {
        if (burst == null)
            return;
        burst.Image ??= coinSpawnerData?.GetCoinProfile()?.coinSprite;
        burst.Goal ??= Singleton.Get<BaseUIManager>()?.MoneyImage?.Get<Area>();
        burst.Entity.Shown = true;
    }

    public void IncreaseScoreWithCoinBurst(int amount)
    {
        if (CoinBurst is not { } burst)
            return;
        Pending += amount;
        burst.Play(CentreOf(burst), burstCount);
    }

    static Vector2 CentreOf(Burst burst) =>
        burst.Entity.Above<Area>(hidden: true)?.Rect.Centre ?? Engine.Interface.Size / 2;

    void PayPending()
    {
        float amount = Pending;
        if (amount == 0 || Singleton.Get<ScoreManager>() == null)
            return;
        Pending = 0;
        IncreaseScore(amount);
        Records.Core.Save();
    }

    public void IncreaseScore(float amount) => Singleton.Get<ScoreManager>()?.IncreaseScore(amount);

    /// <summary>Each coin is worth 1, or the value given.</summary>
    public void SpawnCoins(Vector3 worldPos, int coinParticleCount, int overwriteValuePerCoin = -1)
    {
        if (mainCamera.IsAlive() && CollectBurst is { } burst)
        {
            var screen = mainCamera.ScreenPoint(worldPos);
            burst.Play(new Vector2(screen.X, screen.Y), Math.Min(coinParticleCount, MostFlying));
        }
        IncreaseScore(
            coinParticleCount * (overwriteValuePerCoin == -1 ? 1 : overwriteValuePerCoin)
        );
    }

    [OnReset]
    static void Clear() => Instance = null;
}
