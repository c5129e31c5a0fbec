using Ashbrand.Content.Example;
using Ashbrand.Content.Screens;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// Screens over an empty road, to judge them by their pictures: "Screen/Run", "Screen/Won", ...
static class ScreenScene
{
    public static void Register()
    {
        Add("Run", _ => { });
        Add(
            "Boss",
            ui =>
            {
                ui.Panel.bossNameTextField!.Text = "IRON ROBO";
                ui.Panel.bossLevelTextField!.Text = "Lv.3";
                ui.Panel.bossHealthTextField!.Text = "640/900";
                ui.Panel.bossHealthFillImage!.Fill = .71f;
                ui.Panel.bossRetryCountTextField!.Text = "This is your last chance";
                ui.Panel.bossCanvasGroup!.Entity.Shown = true;
                ui.Scene.Main.SetTutorialStatus(false);
            }
        );
        Add("Settings", ui => ui.Scene.Main.OpenSettings());
        Add("Won", ui => ui.Scene.Main.ShowWinCase());
        Add("Lost", ui => ui.Scene.Main.ShowFailCase());
    }

    static void Add(string name, Action<RunInterface> show) =>
        Engine.Scenes.Register(
            $"Screen/{name}",
            () =>
            {
                ExampleRoom.BuildPlace();
                var ui = RunScreen.Build();
                var managers = Entity.New("Managers");
                managers.Add<ManagerConstructor>(constructor =>
                {
                    constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Run");
                    constructor.atSceneInitializeInitialManagerList = [.. ui.Scene.Managers];
                    constructor.atSceneInitializeSecondaryManagerList = [.. ui.Scene.LateManagers];
                });
                managers.Add<AtStart>(start => start.Show = () => show(ui));
            }
        );
}

/// Does something once everything stands.
public sealed class AtStart : Component
{
    public Action? Show;

    protected override void OnFirstFrame() => Show?.Invoke();
}
