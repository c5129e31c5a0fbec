using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

public enum EmojiTypes
{
    Sad = 0,
    Happy = 1,
}

/// <summary>The pictures of one mood.</summary>
public sealed class EmojiData : DataAsset
{
    public List<object> emojiSpriteList = [];
    public EmojiTypes emojiType;

    /// <summary>Another one each time.</summary>
    public object? EmojiSprite => emojiSpriteList.Count > 0 ? emojiSpriteList.VlRandomItem() : null;
    public EmojiTypes EmojiType => emojiType;
}

/// <summary>
/// Lets faces pop up and fade. The first one of a scene stays the only one.
/// Nobody calls it.
/// </summary>
public sealed class EmojiManager : Component
{
    const float Punch = .75f;
    const float PunchBack = .5f;

    public List<EmojiData> emojiDataList = [];

    /// <summary>The template of all faces.</summary>
    public Picture? emojiPrefab;

    public static EmojiManager? Instance { get; private set; }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
            Entity.Remove();
        else
            Instance = this;
    }

    public void SpawnEmoji(
        EmojiTypes targetEmoji,
        Entity spawnRoot,
        float showDuration,
        float fadeDuration
    )
    {
        var data = emojiDataList.Find(data => data.emojiType == targetEmoji);
        if (data == null || emojiPrefab == null)
            return;
        var face = emojiPrefab.Copy(spawnRoot);
        face.Image = data.EmojiSprite;
        Sequence
            .New()
            .Then(Tween.PunchScale(face.Entity, new Vector3(Punch), showDuration, 1, PunchBack))
            .With(Tween.ShakeAngles(face.Entity, showDuration / 2, Vector3.One, 10, 60))
            .With(Tween.Fade(face, 0, fadeDuration).After(showDuration - fadeDuration))
            .WhenDone(face.Entity.Remove);
    }

    [OnReset]
    static void Clear() => Instance = null;
}
