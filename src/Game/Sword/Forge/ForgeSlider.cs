using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>The bar that shows how far the forge is.</summary>
public sealed class ForgeSlider : Component
{
    const float Speed = 10;

    public Label? forgeLevelTextField;
    public Slider? targetSlider;

    // Values of an empty and of a full bar.
    public float minSlider;
    public float maxSlider = 1;

    /// <summary>The bar without the level.</summary>
    public Entity? sliderRoot;
    public Entity? mainRoot;

    bool isBuilt;

    static ForgeManager? Forge => Singleton.Get<ForgeManager>();

    protected override void OnFirstFrame()
    {
        bool isBattle = GameModeHelper.IsCurrentGameMode(GameModesType.Battle);
        if (isBattle || GameModeHelper.IsCurrentGameMode(GameModesType.Melt))
            sliderRoot?.Shown = false;
        if (isBattle)
            mainRoot?.Shown = false;
    }

    public void Build()
    {
        if (isBuilt)
            return;
        isBuilt = true;
        SetForgeLevelText();
        CheckForgeSlider();
    }

    public void SetForgeLevelText() => forgeLevelTextField?.Text = $"{Forge?.GetForgeLevel() ?? 0}";

    /// <summary>Shows the goal at once.</summary>
    public void ResetSlider() => targetSlider?.Value = TargetValue;

    /// <summary>Moves the bar a step towards its goal.</summary>
    public void CheckForgeSlider()
    {
        if (targetSlider is not { } slider)
            return;
        float share = Math.Clamp(Clock.Delta * Speed, 0, 1);
        slider.Value = Mix.Of(slider.Value, TargetValue, share * share * (3 - 2 * share));
    }

    float TargetValue
    {
        get
        {
            int target = Forge?.GetTargetExp() ?? 0;
            float share = target == 0 ? 0 : (Forge?.GetForgeExp() ?? 0) / (float)target;
            return Mix.Of(minSlider, maxSlider, Math.Clamp(share, 0, 1));
        }
    }

    protected override void OnLateFrame()
    {
        if (isBuilt)
            CheckForgeSlider();
    }
}

/// <summary>Lets content reward a deed with experience of the forge.</summary>
public sealed class ForgeFarmer : Component
{
    public int increaseValue = 1;

    public void IncreaseForge() => Singleton.Get<ForgeManager>()?.IncreaseForgeExp(increaseValue);
}
