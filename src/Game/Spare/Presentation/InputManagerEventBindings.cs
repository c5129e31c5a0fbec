using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Tells the input manager of no touches while the settings are open.</summary>
public sealed class InputManagerEventBindings : BaseEventBindings
{
    public override void BindEvents()
    {
        if (Singleton.Get<InputManager>() is not { } input)
            return;
        Singleton.Get<BaseUIManager>()?.OnSettingOpen.Add(() => input.DisableInput = true);
        Singleton.Get<SettingsManager>()?.OnExitButtonClicked.Add(() => input.DisableInput = false);
    }
}
