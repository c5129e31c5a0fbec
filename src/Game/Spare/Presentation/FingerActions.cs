/*
 * Connects receivers to the three touch actions of a map. `AddCallbacks` and `RemoveCallbacks`
 * keep `receivers` in step with what is connected, and both go through the virtual `Connect`,
 * which a subclass can extend for a receiver with more operations.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>The actions of one map, and who hears them.</summary>
public abstract class FingerActions<T>(ActionMap map)
    where T : class, ITouchActions
{
    readonly List<T> receivers = [];

    public InputAction TouchInput { get; } = map.Action("TouchInput");
    public InputAction TouchPress { get; } = map.Action("TouchPress");
    public InputAction TouchPosition { get; } = map.Action("TouchPosition");

    protected virtual void Connect(T receiver, bool isOn)
    {
        Connect(TouchInput, receiver.OnTouchInput, isOn);
        Connect(TouchPress, receiver.OnTouchPress, isOn);
        Connect(TouchPosition, receiver.OnTouchPosition, isOn);
    }

    protected static void Connect(InputAction action, Action<ActionEvent> operation, bool isOn)
    {
        // One operation hears all three moments, so a receiver has to tell from the event which
        // one it is.
        foreach (var moment in new[] { action.Started, action.Performed, action.Cancelled })
            if (isOn)
                moment.Add(operation);
            else
                moment.Remove(operation);
    }

    public void AddCallbacks(T? receiver)
    {
        // A receiver added twice would otherwise hear everything twice.
        if (receiver == null || receivers.Contains(receiver))
            return;
        receivers.Add(receiver);
        Connect(receiver, true);
    }

    public void RemoveCallbacks(T receiver)
    {
        if (receivers.Remove(receiver))
            Connect(receiver, false);
    }

    /// <summary>In place of all others.</summary>
    public void SetCallbacks(T? receiver)
    {
        foreach (var other in receivers)
            Connect(other, false);
        // Emptied before adding, or a receiver that was already listed would be disconnected above
        // and then skipped as known. With null nobody is left listening.
        receivers.Clear();
        AddCallbacks(receiver);
    }
}

public interface ISwipeActions : ITouchActions
{
    void OnTouchDelta(ActionEvent delta);
}

/// <summary>
/// Hears all of a finger: each operation is called when its action starts, is performed and ends.
/// </summary>
public interface ITouchActions
{
    void OnTouchInput(ActionEvent input);
    void OnTouchPress(ActionEvent press);
    void OnTouchPosition(ActionEvent position);
}
