/*
 * Reads JSON into maps of actions and enters the finished set in `all`, from where `RunAll` runs
 * its actions during `Pointer.BeginFrame`. Actions start switched off, so a new set tells nothing
 * until `Enable`. `Dispose` switches them off and takes the set out again.
 */
using System.Text.Json;

namespace Ashbrand.Engine;

/// <summary>
/// Names for what a finger does, read from a description in JSON: maps, each with actions and the
/// bindings that tell an action what to watch.
/// </summary>
public sealed class ActionSet : IDisposable
{
    static readonly List<ActionSet> all = [];

    sealed record Description(string Name, MapRecord[]? Maps);

    sealed record MapRecord(string Name, ActionRecord[]? Actions, BindingRecord[]? Bindings);

    sealed record ActionRecord(
        string Name,
        string? Type,
        string? Interactions,
        bool InitialStateCheck
    );

    sealed record BindingRecord(string Path, string Action, string? Interactions);

    static readonly JsonSerializerOptions options = new(JsonSerializerDefaults.Web);

    readonly List<ActionMap> maps = [];

    public ActionSet(string json)
    {
        // The JSON literal `null` gives null here; malformed JSON throws by itself.
        var description =
            JsonSerializer.Deserialize<Description>(json, options)
            ?? throw new FormatException("An action description is empty.");
        Name = description.Name;
        foreach (var map in description.Maps ?? [])
            maps.Add(ReadMap(map));
        // Comes last, so that a description that throws leaves no half-read set in the list.
        all.Add(this);
    }

    public string Name { get; }

    public ActionMap Map(string name) =>
        maps.Find(map => map.Name == name)
        ?? throw new KeyNotFoundException($"{Name} has no map {name}.");

    public void Enable() => maps.ForEach(map => map.Enable());

    public void Disable() => maps.ForEach(map => map.Disable());

    public void Dispose()
    {
        // Comes first, so that actions under way still tell `Cancelled`.
        Disable();
        all.Remove(this);
    }

    static ActionMap ReadMap(MapRecord record)
    {
        var map = new ActionMap(record.Name);
        foreach (var action in record.Actions ?? [])
        {
            // The first binding that names the action counts; without one the path is null and the
            // control becomes `Nothing`.
            var binding = record.Bindings?.FirstOrDefault(each => each.Action == action.Name);
            // `behavior=2` in either text makes a button tell `Performed` on release too.
            map.Add(
                new InputAction(
                    action.Name,
                    InputAction.TypeOf(action.Type),
                    InputAction.ControlOf(binding?.Path),
                    $"{action.Interactions},{binding?.Interactions}".Contains("behavior=2"),
                    action.InitialStateCheck
                )
            );
        }
        return map;
    }

    internal static void RunAll()
    {
        // Goes by index because a listener may create a set, which would break an enumerator.
        for (int i = 0; i < all.Count; i++)
            foreach (var map in all[i].maps)
                map.Run();
    }

    [OnReset]
    static void Clear() => all.Clear();
}
