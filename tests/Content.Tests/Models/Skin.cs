namespace Ashbrand.Content.Tests.Models;

/// <summary>What holds for the surface of every model.</summary>
static class Skin
{
    /// <summary>
    /// All corners are real numbers, faces and their normals look the same way, and that way is out.
    /// </summary>
    public static void AssertSound(MeshData mesh)
    {
        Assert.NotEmpty(mesh.Indices);
        Assert.All(
            mesh.Vertices,
            vertex => Assert.True(float.IsFinite(vertex.Position.LengthSquared()))
        );
        int turned = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var face = FaceNormal(mesh, i);
            if (face.Length() > 1e-6f && Vector3.Dot(face, Normal(mesh, i)) <= 0)
                turned++;
        }
        Assert.InRange(turned, 0, mesh.Indices.Length / 3 / 200);
        Assert.True(Volume(mesh) > 0);
    }

    public static float Volume(MeshData mesh)
    {
        // Seen from the middle, so that open marks on the surface hardly count.
        var middle = (mesh.Min + mesh.Max) / 2;
        float sum = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            sum += Vector3.Dot(Corner(mesh, i) - middle, FaceNormal(mesh, i)) / 6;
        return sum;
    }

    static Vector3 Corner(MeshData mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

    /// <summary>Of a face that runs clockwise in the left-handed world.</summary>
    static Vector3 FaceNormal(MeshData mesh, int first) =>
        Vector3.Cross(
            Corner(mesh, first + 1) - Corner(mesh, first),
            Corner(mesh, first + 2) - Corner(mesh, first)
        );

    static Vector3 Normal(MeshData mesh, int first)
    {
        Vector3 sum = default;
        for (int i = first; i < first + 3; i++)
        {
            var vertex = mesh.Vertices[mesh.Indices[i]];
            sum += new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ);
        }
        return sum;
    }
}
