namespace Ashbrand.Content.Shaping;

/// <summary>Transforms that say where things stand, and ways to add things there.</summary>
public static class Placing
{
    const float Degree = MathF.PI / 180;

    /// <summary>Where a point of a model lies in the game's left-handed world.</summary>
    public static Vector3 InGame(this Vector3 point) => point with { Z = -point.Z };

    /// <summary>The same for a place with its direction and size.</summary>
    public static Matrix4x4 InGame(this Matrix4x4 place)
    {
        var mirror = Matrix4x4.CreateScale(1, 1, -1);
        return mirror * place * mirror;
    }

    /// <summary>Scaled, turned about x, y and z (in radians), then moved.</summary>
    public static Matrix4x4 At(
        float x,
        float y,
        float z,
        float turnX = 0,
        float turnY = 0,
        float turnZ = 0,
        float scale = 1
    ) =>
        Matrix4x4.CreateScale(scale)
        * Matrix4x4.CreateRotationX(turnX)
        * Matrix4x4.CreateRotationY(turnY)
        * Matrix4x4.CreateRotationZ(turnZ)
        * Matrix4x4.CreateTranslation(x, y, z);

    /// <summary>Upright, turned by some degrees.</summary>
    public static Matrix4x4 Stand(Vector3 position, float degrees = 0, float scale = 1) =>
        Matrix4x4.CreateScale(scale)
        * Matrix4x4.CreateRotationY(degrees * Degree)
        * Matrix4x4.CreateTranslation(position);

    /// <summary>Lays the axes of a model along the given ones.</summary>
    public static Matrix4x4 Basis(Vector3 x, Vector3 y, Vector3 z, Vector3 origin) =>
        new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, origin.X, origin.Y, origin.Z, 1);

    /// <summary>Puts what `add` adds somewhere else, relative to where the mesh stands now.</summary>
    public static MeshBuilder Placed(
        this MeshBuilder mesh,
        Matrix4x4 place,
        Action<MeshBuilder> add
    )
    {
        var before = mesh.Place;
        mesh.Place = place * before;
        add(mesh);
        mesh.Place = before;
        return mesh;
    }

    public static MeshBuilder Placed(
        this MeshBuilder mesh,
        float x,
        float y,
        float z,
        Action<MeshBuilder> add
    ) => mesh.Placed(Matrix4x4.CreateTranslation(x, y, z), add);

    /// <summary>
    /// The same thing several times around the upright axis; `add` gets the number of the copy.
    /// </summary>
    public static MeshBuilder Around(
        this MeshBuilder mesh,
        int copies,
        float radius,
        Action<MeshBuilder, int> add,
        float start = 0
    )
    {
        for (int copy = 0; copy < copies; copy++)
        {
            int number = copy;
            var place =
                Matrix4x4.CreateTranslation(0, 0, radius)
                * Matrix4x4.CreateRotationY(start + MathF.Tau * copy / copies);
            mesh.Placed(place, part => add(part, number));
        }

        return mesh;
    }

    /// <summary>
    /// The same thing several times around the axis that looks at the viewer, each pointing
    /// outwards with its +Y.
    /// </summary>
    public static MeshBuilder Rayed(
        this MeshBuilder mesh,
        int copies,
        float radius,
        Action<MeshBuilder, int> add,
        float start = 0
    )
    {
        for (int copy = 0; copy < copies; copy++)
        {
            int number = copy;
            var place =
                Matrix4x4.CreateTranslation(0, radius, 0)
                * Matrix4x4.CreateRotationZ(start - MathF.Tau * copy / copies);
            mesh.Placed(place, part => add(part, number));
        }

        return mesh;
    }
}
