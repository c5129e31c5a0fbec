using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Shooter;

/// <summary>The far end of the finale, with another podium after each arrival.</summary>
public sealed class LevelEndFinish : Component
{
    public PlayerDetector? playerDetection;
    public List<Particles> highScoreParticleList = [];

    /// <summary>Shown instead of a podium.</summary>
    public Entity? defaultObject;
    public List<LevelEndPodium> alternativeObjectList = [];

    /// <summary>Takes the colour of the road.</summary>
    public List<Renderer> alternativeBonusEndRendererList = [];

    public Listeners<LevelEndFinish> OnLevelEndFinishEnter { get; } = new();

    public LevelEndPodium? ActivePodium { get; private set; }

    public void Initialize(Vector3 position, bool isDefault, Colour colour)
    {
        Entity.Position = position;
        defaultObject?.Shown = isDefault;
        foreach (var podium in alternativeObjectList)
            podium.Entity.Shown = false;
        if (!isDefault)
            ShowPodium(colour);
        playerDetection?.TriggerEnter.Add(BonusEndEnter);
    }

    void ShowPodium(Colour colour)
    {
        if (alternativeObjectList.Count > 0)
        {
            int arrivals = Records.Core.LevelEndCompleteCount;
            ActivePodium = alternativeObjectList[
                Math.Max(arrivals, 0) % alternativeObjectList.Count
            ];
            ActivePodium.Entity.Shown = true;
        }
        foreach (var renderer in alternativeBonusEndRendererList)
            renderer.Own[0].Colour = colour;
    }

    void BonusEndEnter(PlayerManager player) => OnLevelEndFinishEnter.Raise(this);

    public void PlayHighScoreParticle()
    {
        foreach (var particle in highScoreParticleList)
            particle.Play();
    }
}

/// <summary>Where a player who broke every wall is celebrated.</summary>
public sealed class LevelEndPodium : Component
{
    /// <summary>Has a state "Podium".</summary>
    public Animator? myAnimator;

    /// <summary>Where the player lands.</summary>
    public Entity? podiumInteractionTransform;

    public Entity? PodiumInteractionTransform => podiumInteractionTransform;

    public void PlayPodiumAnimation() => myAnimator?.Play("Podium");
}

/// <summary>A piece of the finale's road.</summary>
public sealed class LevelEndRoad : Component
{
    /// <summary>Two materials, and two metres long.</summary>
    public Renderer? myRenderer;

    public void Initialize(Vector3 position, Colour colour, float scale)
    {
        Entity.Position = position;
        Entity.LocalScale = new Vector3(1, 1, scale);
        for (int i = 0; i < Math.Min(myRenderer?.Own.Count ?? 0, 2); i++)
            myRenderer!.Own[i].Colour = colour;
    }
}
