namespace Ashbrand.Engine;

/// <summary>
/// Plays the motions of a plan on its entity and all below. Switched off, the pose stays and goes on
/// later.
/// </summary>
public sealed class Animator : Component
{
    public AnimatorPlan? Plan;

    readonly AnimatorValues values = new();
    readonly Dictionary<Motion, Take> takes = [];
    readonly List<string> unknown = [];
    ChannelMixer mixer = new();
    LayerPlay[] layers = [];
    AnimatorPlan? known;

    public float Speed { get; set; } = 1;

    public bool HasStates => Plan != null && Plan.Layers.Exists(layer => layer.States.Count > 0);

    /// <summary>The same number for the same name, always: it may be computed once and kept.</summary>
    public static int Id(string name) => NameId.Of(name);

    /// <summary>Its bones are found and their rest is remembered before anybody moves them.</summary>
    protected internal override void OnCreated() => Learn();

    protected internal override void OnSwitchedOn() => Motions.Animators.Add(this);

    protected internal override void OnSwitchedOff() => Motions.Animators.Remove(this);

    // ---- playing ----

    /// <summary>The default state.</summary>
    public void Play()
    {
        Learn();
        foreach (var layer in layers)
            if (layer.Layer.States.Count > 0)
                layer.Play(layer.Layer.States[0], 0);
    }

    /// <summary>The fade is a share of the state's length.</summary>
    public void Play(string state, float fade = 0, int layer = 0)
    {
        if (Find(state, layer) is { } found)
            layers[layer].Play(found, fade * (found.Motion?.Length ?? 0));
    }

    public void PlayOver(string state, float seconds, int layer = 0)
    {
        if (Find(state, layer) is { } found)
            layers[layer].Play(found, seconds);
    }

    /// <summary>The name of what plays, or fades in, on a layer.</summary>
    public string StateOf(int layer = 0)
    {
        Learn();
        return layer >= 0 && layer < layers.Length ? layers[layer].State?.Name ?? "" : "";
    }

    AnimatorState? Find(string name, int layer)
    {
        Learn();
        if (layer >= 0 && layer < layers.Length)
            foreach (var state in layers[layer].Layer.States)
                if (state.Name == name)
                    return state;
        if (HasStates)
            Miss(name);
        return null;
    }

    // ---- parameters ----

    public void Set(string name, bool value) => Set(Id(name), value ? 1 : 0);

    public void Set(string name, float value) => Set(Id(name), value);

    public void Set(int id, float value)
    {
        Learn();
        values.Set(id, value);
    }

    /// <summary>Waits until a change uses it up.</summary>
    public void Trigger(string name)
    {
        Learn();
        values.Trigger(Id(name));
    }

    public bool GetBool(string name) => GetFloat(name) != 0;

    public float GetFloat(string name)
    {
        Learn();
        return values.Get(Id(name));
    }

    // ---- layers ----

    /// <summary>-1 for an unknown name; such a layer can be written without harm.</summary>
    public int LayerOf(string name)
    {
        Learn();
        for (int i = 0; i < layers.Length; i++)
            if (layers[i].Layer.Name == name)
                return i;
        if (HasStates)
            Miss(name);
        return -1;
    }

    public float GetWeight(int layer)
    {
        Learn();
        return layer >= 0 && layer < layers.Length ? layers[layer].Weight : 0;
    }

    public void SetWeight(int layer, float weight)
    {
        Learn();
        if (layer >= 0 && layer < layers.Length)
            layers[layer].Weight = weight;
    }

    /// <summary>
    /// Back to the default pose and states, without parameters. Bones that came or went meanwhile are
    /// found anew; the layers keep their weights.
    /// </summary>
    public void Reset()
    {
        mixer.WriteRest();
        var before = layers;
        known = null;
        Learn();
        for (int i = 0; i < layers.Length && i < before.Length; i++)
            layers[i].Weight = before[i].Weight;
    }

    /// <summary>Once for each plan.</summary>
    void Learn()
    {
        if (known == Plan)
            return;
        known = Plan;
        values.Reset(Plan);
        takes.Clear();
        mixer = new ChannelMixer();
        foreach (var layer in Plan?.Layers ?? [])
        foreach (var state in layer.States)
            if (state.Motion is { } motion && !takes.ContainsKey(motion))
                takes[motion] = new Take(motion, Entity, mixer);
        layers = [.. (Plan?.Layers ?? []).Select(layer => new LayerPlay(layer, takes))];
        Play();
    }

    void Miss(string name)
    {
        if (unknown.Contains(name))
            return;
        unknown.Add(name);
        Log.Warning($"The animator of {Entity.Name} has no \"{name}\".");
    }

    // ---- the frame ----

    internal void Animate()
    {
        Learn();
        var playing = layers;
        foreach (var layer in playing)
            layer.Advance(Clock.Delta * Speed, values);
        values.ForgetUsed();
        mixer.Begin();
        foreach (var layer in playing)
            layer.Mix(mixer);
        mixer.Write();
        // Last, because they may play something else or remove everything.
        foreach (var layer in playing)
            layer.TellEvents(Entity);
    }
}
