namespace Ashbrand.Content.Shaping;

/// <summary>The models of one thing, each made when it is first seen.</summary>
sealed class ModelFolder(string folder, float detail = 1)
{
    public Mesh this[string name] => Catalog.Load<Mesh>(PathOf(name))!;

    public void Add(string name, Func<MeshBuilder> model, float crease = 48) =>
        Add(name, () => Meshes.Levels(name, model, crease, detail));

    public void Add(string name, Func<Mesh> make) => MadeOnce.Add(PathOf(name), make);

    string PathOf(string name) => $"Models/{folder}/{name}";
}
