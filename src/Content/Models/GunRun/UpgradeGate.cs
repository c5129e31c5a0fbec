using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// An upgrade gate of the gun road: two posts and a pane for the name of a gun track and its number.
/// </summary>
public static class UpgradeGate
{
    public const float Width = 2.62f;
    public static readonly Vector3 PaneMiddle = new(0, 1.42f, 0);

    public static MeshBuilder Frame(bool raises) => Frame(raises ? 0x6A3DF0 : 0xC92A5A);

    public static MeshBuilder Frame(int colour)
    {
        var post = Post(Paint.Shiny(colour)).Cast();
        return new MeshBuilder()
            .Append(post, Matrix4x4.CreateTranslation(-Width / 2, 0, 0))
            .Append(post, Matrix4x4.CreateTranslation(Width / 2, 0, 0));
    }

    static Sculptor Post(Paint paint)
    {
        var post = new Sculptor().Use(Paint.Shiny(0xFFFFFF));
        post.Turned(default, [(0, 0), (.21f, 0), (.19f, .2f), (0, .2f)], .05f, 24);
        post.Use(paint);
        post.Turned(new(0, .1f, 0), [(0, 0), (.12f, 0), (.12f, 2.5f), (0, 2.5f)], .04f, 24);
        post.Use(Paint.Light(0xFFFFFF, .35f));
        post.Ball(new(0, 2.7f, 0), .19f, 18);
        return post;
    }
}
