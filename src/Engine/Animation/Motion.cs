namespace Ashbrand.Engine;

/// <summary>
/// How entities change over time: their places, blend weights, public fields, and what is called on
/// the way. The entities are found by name below whoever plays the motion; "" is that entity itself.
///
/// new Motion { Length = .8f, Loops = true }
/// .Turn("Wrist", (0, 0, 0, 40), (.3f, 0, 0, -55), (.8f, 0, 0, 40))
/// .Call&lt;Trail&gt;(.1f, trail =&gt; trail.On = true)
///
/// Keys are times with values; the way between them is smooth and never swings past a key.
/// </summary>
public sealed class Motion : DataAsset
{
    /// <summary>A field of a component: `(Driver driver) =&gt; ref driver.blendValue`.</summary>
    public delegate ref float FieldOf<T>(T owner);

    /// <summary>Seconds.</summary>
    public float Length = 1;

    /// <summary>Set it before the tracks are written: in a loop the last key leads on to the first.</summary>
    public bool Loops;

    readonly List<Track> tracks = [];
    readonly List<MotionEvent> events = [];

    internal IReadOnlyList<Track> Tracks => tracks;

    /// <summary>In order of time.</summary>
    internal IReadOnlyList<MotionEvent> Events => events;

    /// <summary>Relative to the parent.</summary>
    public Motion Move(
        string name,
        params ReadOnlySpan<(float Time, float X, float Y, float Z)> keys
    ) => Add(name, keys, static entity => new PositionChannel(entity));

    /// <summary>Angles relative to the parent. They may go past 360 for whole turns.</summary>
    public Motion Turn(
        string name,
        params ReadOnlySpan<(float Time, float X, float Y, float Z)> keys
    ) => Add(name, keys, static entity => new RotationChannel(entity));

    public Motion Scale(
        string name,
        params ReadOnlySpan<(float Time, float X, float Y, float Z)> keys
    ) => Add(name, keys, static entity => new ScaleChannel(entity));

    /// <summary>The weight of a blend shape, 0 to 100.</summary>
    public Motion Weight(
        string name,
        int shape,
        params ReadOnlySpan<(float Time, float Value)> keys
    ) =>
        Add(
            name,
            SmoothCurve.Through(keys, Loops),
            entity =>
                entity.Get<Renderer>() is { } renderer ? new WeightChannel(renderer, shape) : null
        );

    /// <summary>A public field of a component of that entity.</summary>
    public Motion Field<T>(
        string name,
        FieldOf<T> field,
        params ReadOnlySpan<(float Time, float Value)> keys
    )
        where T : Component =>
        Add(
            name,
            SmoothCurve.Through(keys, Loops),
            entity => entity.Get<T>() is { } owner ? new FieldChannel<T>(owner, field) : null
        );

    /// <summary>Shows and hides an entity.</summary>
    public Motion Show(string name, params ReadOnlySpan<(float Time, bool Shown)> keys)
    {
        var curve = new Curve();
        foreach (var (time, isShown) in keys)
            curve.Keys.Add(new(time, isShown ? 1 : 0, 0, 0));
        return Add(name, curve, static entity => new ShownChannel(entity), isStepped: true);
    }

    /// <summary>
    /// Calls something of a component: of the player's own entity, else of the nearest below or above.
    /// </summary>
    public Motion Call<T>(float time, Action<T> call)
        where T : class => Call("", time, call);

    public Motion Call<T>(string name, float time, Action<T> call)
        where T : class
    {
        int index = events.FindIndex(later => later.Time > time);
        events.Insert(
            index < 0 ? events.Count : index,
            new MotionEvent(time, player => CallOn(player, name, call))
        );
        return this;
    }

    void CallOn<T>(Entity player, string name, Action<T> call)
        where T : class
    {
        var entity = Channel.Named(player, name);
        var target =
            entity?.Get<T>() ?? entity?.Below<T>(hidden: true) ?? entity?.Above<T>(hidden: true);
        if (target != null)
            call(target);
        else
            Log.Warning(
                $"{player.Name} has no {typeof(T).Name} \"{name}\" that {Name} could call."
            );
    }

    Motion Add(
        string name,
        ReadOnlySpan<(float Time, float X, float Y, float Z)> keys,
        Func<Entity, Channel?> aim
    )
    {
        var line = new (float, float)[keys.Length];
        var curves = new Curve[3];
        for (int axis = 0; axis < curves.Length; axis++)
        {
            for (int i = 0; i < keys.Length; i++)
            {
                var (time, x, y, z) = keys[i];
                line[i] = (
                    time,
                    axis == 0 ? x
                    : axis == 1 ? y
                    : z
                );
            }
            curves[axis] = SmoothCurve.Through(line, Loops);
        }
        tracks.Add(new Track(name, curves, aim, isStepped: false));
        return this;
    }

    Motion Add(string name, Curve curve, Func<Entity, Channel?> aim, bool isStepped = false)
    {
        tracks.Add(new Track(name, [curve], aim, isStepped));
        return this;
    }
}
