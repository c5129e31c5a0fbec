/*
 * Checks casts and range queries against colliders placed by hand, with distances that can be
 * worked out from the shapes. Feeler.New builds the targets and Contacts answers the questions.
 * Several queries come without a frame after the last change, because written places have to count
 * at once. The list of hits is reused, so a query must empty it before filling it.
 */
using static Ashbrand.Engine.Tests.Physics.Feeler;

namespace Ashbrand.Engine.Tests.Physics;

public class CastTests
{
    readonly List<CastHit> hits = [];

    [Fact]
    public void WrittenPlacesCountAtOnce()
    {
        Loop.Reset();
        var slot = New("Slot", Cube(), new Vector3(5, 0, 5));
        var ore = New("Ore", Cube(.5f));
        Frames(1);

        // No frame follows, so the cast must find Ore at its new place. Both overlap the box at
        // its start, which gives distance 0.
        ore.Entity.Position = slot.Entity.Position;
        Contacts.BoxCastAll(
            slot.Entity.Position,
            new Vector3(.4f),
            Quaternion.Identity,
            Vector3.UnitY,
            1,
            Layers.All,
            hits
        );

        Assert.Equal(
            [("Slot", 0), ("Ore", 0f)],
            hits.Select(hit => (hit.Entity.Name, hit.Distance))
        );
    }

    [Fact]
    public void TheNearestComesFirstAndLayersAreAskedFor()
    {
        Loop.Reset();
        New("Far", Cube(), new Vector3(0, 0, 9)).Entity.Layer = 2;
        New("Near", new Ball { Radius = 1 }, new Vector3(0, 0, 5));
        New("Beside", Cube(), new Vector3(1.1f, 0, 7));

        // The direction is 3 long, yet the distance is in world units: the centre at 5 less the
        // radius 1 is 4.
        Assert.True(Contacts.Ray(Vector3.Zero, new Vector3(0, 0, 3), 20, Layers.All, out var hit));
        Assert.Equal("Near", hit.Entity.Name);
        Assert.Equal(4, hit.Distance, 3);
        Assert.Equal(4, hit.Point.Z, 3);
        Assert.Equal(-1, hit.Normal.Z, 3);

        // Beside starts at x = .6, so a ball of .7 grazes it where a ray would pass. Far was made
        // first but comes last: the order is by distance.
        Contacts.BallCastAll(Vector3.Zero, .7f, Vector3.UnitZ, 20, Layers.All, hits);
        Assert.Equal(["Near", "Beside", "Far"], hits.Select(found => found.Entity.Name));

        // Layers are bits: 1u << 2 asks for layer 2 alone, so Near doesn't hide Far.
        Assert.True(Contacts.Ray(Vector3.Zero, Vector3.UnitZ, 20, 1u << 2, out hit));
        Assert.Equal(8.5f, hit.Distance, 3);
        Assert.False(Contacts.Ray(Vector3.Zero, Vector3.UnitZ, 8.4f, 1u << 2, out _));
        Assert.False(Contacts.Ray(Vector3.Zero, -Vector3.UnitZ, 100, Layers.All, out _));

        // To the surfaces it is .6 to Beside, 2 - 1 = 1 to Near and 1.5 to Far, which is out of
        // reach.
        Contacts.Within(new Vector3(0, 0, 7), 1.2f, Layers.All, hits);
        Assert.Equal(["Beside", "Near"], hits.Select(found => found.Entity.Name));
        Assert.Equal(.6f, hits[0].Distance, 3);
    }

    [Fact]
    public void ABoxWithoutSizeFitsItsMesh()
    {
        Loop.Reset();
        var entity = Entity.New("Prop");
        var corners = new MeshData([], [], new Vector3(-1, 0, -1), new Vector3(1, 4, 1));
        entity.Add<Renderer>().Mesh = new Mesh("Tower", new MeshLevel(corners, 0));
        entity.Add<Collider>();

        Assert.True(
            Contacts.Ray(new Vector3(0, 9, 0), -Vector3.UnitY, 20, Layers.All, out var hit)
        );
        Assert.Equal(5, hit.Distance, 3);
        // Passes just below y = 0. A box of the right size but centred on the origin would reach
        // down to -2 and be hit.
        Assert.False(Contacts.Ray(new Vector3(5, -.1f, 0), -Vector3.UnitX, 20, Layers.All, out _));
    }
}
