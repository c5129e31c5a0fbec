namespace Ashbrand.Game.Progression;

/// <summary>One point of the way through the levels, with what stands beside it.</summary>
public sealed partial class LevelRoadMapPointContainer
{
    const float LockSeconds = .5f;

    /// <summary>The way ahead of the point.</summary>
    public LevelRoadmapSlider greenSlider = new();

    /// <summary>The way to the point.</summary>
    public LevelRoadmapSlider yellowSlider = new();
    public LevelRoadmapDot? currentDot;

    /// <summary>Where the camera stands to show it.</summary>
    public float zPos;
    public Entity? levelTextParent;

    /// <summary>The small scene of that stretch.</summary>
    public Entity? objParent;
    public bool haveCompletedRoad;
    public List<SliderCompletedRoad> sliderCompletedRoadList = [];
    public bool haveAnimation;
    public Animator? objAnimator;
    public string shownStateName = "";
    public string staticIdleStateName = "";
    public string dynamicIdleStateName = "";

    Sequence? movement;

    /// <summary>Long passed.</summary>
    public void OldCase()
    {
        currentDot?.OpenYellow();
        Appear(shownStateName);
    }

    /// <summary>Just reached. The first action follows when both ways are full, the other one after the first.</summary>
    public void CurrentCase(Action greenMoveEndAction, Action yellowMoveEndAction)
    {
        currentDot?.CloseYellow();
        Appear(shownStateName);
        PlayPointAction(
            greenMoveEndAction,
            () =>
            {
                yellowMoveEndAction();
                currentDot?.OpenYellow();
                currentDot?.ScalePunchYellow();
            }
        );
    }

    public void NextCase()
    {
        currentDot?.OpenGreen();
        Appear(dynamicIdleStateName);
    }

    /// <summary>The one after the next: its lock falls.</summary>
    public void FutureCase()
    {
        currentDot?.CloseAll();
        if (objParent != null)
            currentDot?.ScaleDownLockDot(LockSeconds);
        Appear(staticIdleStateName);
    }

    public void CloseCase()
    {
        currentDot?.CloseAll();
        levelTextParent?.Shown = true;
        objParent?.Shown = false;
    }

    void Appear(string state)
    {
        levelTextParent?.Shown = true;
        objParent?.Shown = true;
        if (haveAnimation)
            objAnimator?.Play(state);
    }

    public void PlayPointAction(Action onComplete, Action yellowSliderComplete)
    {
        if (haveCompletedRoad)
            SetSliderCase();
        greenSlider.SetSlider(yellowSlider.FromToPoint.Y);
        DisposeTween();
        movement = Sequence
            .New()
            .With(Ease.Linear)
            .Then(yellowSlider.PlaySliderAction().WhenDone(yellowSliderComplete))
            .Then(greenSlider.PlaySliderAction())
            .WhenDone(onComplete);
    }

    public void SetSliderCase()
    {
        foreach (var road in sliderCompletedRoadList)
            road.SetSlider();
    }

    public void DisposeTween() => movement.Stop();
}

/// <summary>A stretch of the way that fills.</summary>
public sealed partial class LevelRoadmapSlider
{
    public Renderer? mRenderer;
    public int materialIndex;

    /// <summary>The number of the material that says how full it is.</summary>
    public string materialKey = "_Filler";
    public Vector2 fromToPoint = new(0, 1);
    public float duration = 1;

    public Vector2 FromToPoint => fromToPoint;

    /// <summary>In the shared material, which other stretches may wear.</summary>
    public void SetSlider(float target) =>
        mRenderer?.Shared.ElementAtOrDefault(materialIndex)?.Set(materialKey, target);

    public Tween PlaySliderAction() =>
        Tween.Value(
            fromToPoint.X,
            fromToPoint.Y,
            duration,
            fill => mRenderer?.Own.ElementAtOrDefault(materialIndex)?.Set(materialKey, fill)
        );
}

/// <summary>A stretch that is full from the start.</summary>
public sealed class SliderCompletedRoad
{
    public Renderer? mRenderer;
    public int materialIndex;
    public string materialKey = "_Filler";
    public float target;

    public void SetSlider() =>
        mRenderer?.Own.ElementAtOrDefault(materialIndex)?.Set(materialKey, target);
}
