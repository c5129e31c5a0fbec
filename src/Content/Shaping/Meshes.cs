namespace Ashbrand.Content.Shaping;

public static class Meshes
{
    const float Middle = .6f;
    const float Coarse = .36f;
    const float Shadow = .45f;

    /// <summary>Metres, farther than anything is seen.</summary>
    const float Never = 1000;

    /// <summary>
    /// The same model in three levels of detail, each from a distance in metres on. Detail above 1
    /// is for what fills the screen, below it for what never comes near.
    /// </summary>
    public static Mesh Levels(
        string name,
        Func<MeshBuilder> model,
        float crease = 48,
        float detail = 1,
        float middleFrom = 15,
        float coarseFrom = 30
    ) =>
        new(
            name,
            new MeshLevel(AtDetail(detail, model).Build(crease), 0),
            new MeshLevel(AtDetail(detail * Middle, model).Build(crease), middleFrom),
            new MeshLevel(AtDetail(detail * Coarse, model).Build(crease), coarseFrom)
        );

    /// <summary>As `Levels`, with every point of the finest one moved as blend shape 0.</summary>
    public static Mesh MovedLevels(
        string name,
        Func<MeshBuilder> model,
        Func<Vector3, Vector3> move
    )
    {
        var whole = model();
        return whole
            .ToMesh(name, blends: ("moved", whole.Moved(move)))
            .With(AtDetail(Middle, model).ToLevel(15), AtDetail(Coarse, model).ToLevel(30));
    }

    /// <summary>As `Levels`, for models with material slots.</summary>
    public static Mesh SlotLevels(string name, Func<MeshBuilder> model, float crease = 48) =>
        model()
            .ToMesh(name, crease)
            .With(
                AtDetail(Middle, model).ToLevel(20, crease),
                // Only casts the shadow.
                AtDetail(Coarse, model).ToLevel(Never, crease)
            );

    /// <summary>For what is always near: a simpler model casts the shadow.</summary>
    public static Mesh Near(string name, Func<MeshBuilder> model, float detail = 1) =>
        Near(name, AtDetail(detail, model), AtDetail(detail * Shadow, model));

    /// <summary>From `shadowFrom` metres on it is drawn as the simpler model, too.</summary>
    public static Mesh Near(
        string name,
        MeshBuilder model,
        MeshBuilder shadow,
        float shadowFrom = Never
    ) => model.ToMesh(name).With(shadow.ToLevel(shadowFrom));

    /// <summary>For models that are made together.</summary>
    public static T ForShadow<T>(Func<T> model) => AtDetail(Shadow, model);

    public static T AtDetail<T>(float detail, Func<T> model)
    {
        float before = MeshBuilder.Detail;
        MeshBuilder.Detail = detail;
        var built = model();
        MeshBuilder.Detail = before;
        return built;
    }
}
