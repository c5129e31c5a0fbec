using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>A pickup with a value. Bullets may raise it, from below nothing too.</summary>
public abstract class BaseCollectable : BaseInteractable
{
    /// <summary>Below 0 it does harm.</summary>
    public float count;

    /// <summary>Bullets change its value, and it shows its number.</summary>
    public bool interactBullet;

    // Around the number.
    public string prefix = "";
    public string suffix = "";
    public List<WorldText> countTextList = [];

    // Its looks by its sign.
    public Entity? positiveObject;
    public Entity? negativeObject;

    public Listeners OnCollect { get; } = new();

    /// <summary>Bullets may add parts of a point, but money is whole.</summary>
    float Worth => MathF.Floor(count);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (interactBullet)
        {
            SyncObjects();
            WriteCountText();
            return;
        }
        positiveObject?.Shown = true;
        negativeObject?.Shown = false;
        foreach (var text in countTextList)
            text.Entity.Shown = false;
        bulletDetector?.Remove();
    }

    void SyncObjects()
    {
        positiveObject?.Shown = count >= 0;
        negativeObject?.Shown = count < 0;
    }

    protected virtual void WriteCountText()
    {
        string text = prefix + Numbers.Text(Worth) + suffix;
        foreach (var field in countTextList)
            field.Text = text;
    }

    protected override void BulletTriggerEnter(float damage)
    {
        count += damage;
        WriteCountText();
        SyncObjects();
    }

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (count < 0)
        {
            player.TakeDamage(count, goBack: false);
            return;
        }
        OnCollect.Raise();
        Singleton.Get<ScoreManager>()?.IncreaseScore(Worth);
        player.Collect(Worth);
    }

    protected virtual void DestroyYourself() { }
}

/// <summary>A coin, a bag, a chest: gone with the first touch.</summary>
public sealed class DefaultCollectable : BaseCollectable
{
    const float SecondsToStay = .1f;
    static readonly Vector3 above = new(0, 1.5f, 0);

    public SfxData? collectSfx;
    public Entity? playerEnterParticle;

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        base.PlayerTriggerEnter(player);
        if (count >= 0)
        {
            collectSfx?.PlaySfx();
            playerEnterParticle?.Copy(null, Entity.Position + above);
        }
        RemoveAllListener();
        DestroyYourself();
    }

    protected override void DestroyYourself() => Entity.RemoveAfter(SecondsToStay);
}
