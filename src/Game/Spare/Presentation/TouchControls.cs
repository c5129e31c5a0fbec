/*
 * Wraps an ActionSet built from a JSON description and offers its two maps, Touch and Swipe, as
 * typed groups of actions. The field builds the set first, then the constructor looks up both maps
 * by name. Enable, Disable and Dispose act on the whole set, so both maps go on and off together.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>The named actions of a finger.</summary>
public sealed class TouchControls : IDisposable
{
    /// <summary>
    /// The map names and TouchDelta are looked up as strings below, so a name changed here must be
    /// changed there too. Within a map, each binding names the action it feeds.
    /// </summary>
    const string Description = """
        {
          "name": "TouchControls",
          "maps": [
            {
              "name": "Touch",
              "actions": [
                { "name": "TouchInput", "type": "PassThrough" },
                { "name": "TouchPress", "type": "Button", "interactions": "Press(behavior=2)" },
                { "name": "TouchPosition", "type": "Value", "initialStateCheck": true }
              ],
              "bindings": [
                { "path": "<Touchscreen>/primaryTouch", "action": "TouchInput" },
                { "path": "<Touchscreen>/primaryTouch/press", "action": "TouchPress" },
                { "path": "<Touchscreen>/primaryTouch/position", "action": "TouchPosition" }
              ]
            },
            {
              "name": "Swipe",
              "actions": [
                { "name": "TouchInput", "type": "PassThrough" },
                { "name": "TouchPress", "type": "Button" },
                { "name": "TouchPosition", "type": "PassThrough" },
                { "name": "TouchDelta", "type": "PassThrough" }
              ],
              "bindings": [
                { "path": "<Touchscreen>/primaryTouch", "action": "TouchInput" },
                { "path": "<Touchscreen>/primaryTouch/press", "action": "TouchPress" },
                { "path": "<Touchscreen>/primaryTouch/position", "action": "TouchPosition" },
                { "path": "<Touchscreen>/delta", "action": "TouchDelta" }
              ]
            }
          ]
        }
        """;

    readonly ActionSet asset = new(Description);

    public TouchControls()
    {
        Touch = new TouchActions(asset.Map("Touch"));
        Swipe = new SwipeActions(asset.Map("Swipe"));
    }

    public TouchActions Touch { get; }
    public SwipeActions Swipe { get; }

    public void Dispose() => asset.Dispose();

    public sealed class TouchActions(ActionMap map) : FingerActions<ITouchActions>(map);

    /// <summary>
    /// Adds the one action that the Touch map does not have to those of the shared base.
    /// </summary>
    public sealed class SwipeActions(ActionMap map) : FingerActions<ISwipeActions>(map)
    {
        public InputAction TouchDelta { get; } = map.Action("TouchDelta");

        protected override void Connect(ISwipeActions receiver, bool isOn)
        {
            // The base handles its own part for the same receiver; without this call only
            // TouchDelta would be connected or disconnected here.
            base.Connect(receiver, isOn);
            Connect(TouchDelta, receiver.OnTouchDelta, isOn);
        }
    }

    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();
}
