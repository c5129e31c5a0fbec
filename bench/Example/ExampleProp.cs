/*
 * Builds a prop that stands whole until the blade touches it and then bursts. Build puts a visible
 * mesh, a sensor box, hidden pieces and waiting particles under one entity and hands them to the
 * component. OnSensorBegan lets a touch of the sword through to Break, which swaps the whole for
 * its pieces and sets off drops, sound, the camera's shake and the reward. Whether a prop is
 * broken is kept only in Whole.Shown.
 */
using Ashbrand.Content.Models;

namespace Ashbrand.Bench;

/// <summary>Something on the road that falls apart when the blade meets it.</summary>
public sealed class ExampleProp : Component
{
    const float Size = 1.12f;

    public Entity Whole = null!;

    /// <summary>They lie hidden in the whole until it breaks.</summary>
    public List<Body> Pieces = [];
    public Particles Juice = null!;
    public SoundClip? Sound;
    public int Worth = 5;

    public static void Build(string name, Vector3 place)
    {
        var prop = Entity.New(name);
        prop.Position = place;
        prop.LocalScale = new Vector3(Size);
        var mesh = Catalog.Load<Mesh>($"Models/Props/{name}")!;
        var whole = Entity.New("Whole", prop);
        whole.Add<Renderer>(renderer =>
        {
            renderer.Mesh = mesh;
            // The shade lies outside the mesh's scaling here, so Size is multiplied in by hand.
            renderer.GroundShade = .74f * Size;
        });
        prop.Add<Collider>(collider =>
        {
            // A box of .8 of the mesh's bounds, so that a blade has to enter the outline a little.
            // Its centre is the middle of the bounds, as the mesh needn't be centred on its
            // origin.
            collider.Shape = new Box { Size = (mesh.Max - mesh.Min) * .8f };
            collider.Centre = (mesh.Max + mesh.Min) / 2;
            collider.IsSensor = true;
        });
        var pieces = Catalog
            .Load<PropPiece[]>($"Models/Halves/{name}")!
            .Select(piece => BuildPiece(prop, piece))
            .ToList();
        var juice = BuildJuice(prop, mesh);
        prop.Add<SoundSource>();
        prop.Add<ExampleProp>(component =>
        {
            component.Whole = whole;
            component.Pieces = pieces;
            component.Juice = juice;
            component.Sound = Catalog.Load<SoundClip>("Sounds/SFX_BasicHit");
        });
    }

    static Body BuildPiece(Entity prop, PropPiece piece)
    {
        var entity = Entity.New("Piece", prop);
        entity.Shown = false;
        entity.LocalPosition = piece.Centre;
        entity.Add<Renderer>(renderer => renderer.Mesh = piece.Mesh);
        entity.Add<Collider>(collider =>
            collider.Shape = new Box { Size = (piece.Mesh.Max - piece.Mesh.Min) * .7f }
        );
        return entity.Add<Body>();
    }

    static Particles BuildJuice(Entity prop, Mesh mesh)
    {
        var middle = Entity.New("Juice", prop);
        middle.LocalPosition = (mesh.Max + mesh.Min) / 2;
        return middle.Add<Particles>(drops =>
        {
            // Stays quiet until Break calls Restart.
            drops.PlaysAtStart = false;
            drops.Bursts = [new(0, 40)];
            drops.Speed = new(3, 8);
            drops.Spread = 75;
            drops.Size = new(.05f, .17f);
            drops.Life = new(.35f, .7f);
            drops.Gravity = 12;
            drops.Drag = 1.2f;
            drops.Floor = .03f;
            drops.Palette = [Colour.Of(0xFF7A86), Colour.Of(0xFFD64A), Colour.Of(0xFFFFFF)];
        });
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        // Break hides the whole, so later touches end here and the prop pays once.
        if (!Whole.Shown || contact.Entity.Above<ExampleHand>() == null)
            return;
        Break(contact.Normal);
    }

    void Break(Vector3 away)
    {
        Whole.Shown = false;
        for (int i = 0; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            piece.Entity.Shown = true;
            float side = i % 2 == 0 ? 1 : -1;
            // Even pieces go right and odd ones left, each rising 1 m/s slower than the one
            // before: piece 0 gets (1.2, 4.4, 1.5), piece 1 (-1.2, 3.4, 1.5), before the push
            // along the contact's normal is added.
            piece.Add(new Vector3(side * 1.2f, 4.4f - i, 1.5f) + away * 1.5f, Push.Speed);
            piece.AddTurn(new Vector3(-4, 1, -3 * side), Push.Speed);
        }
        Juice.Restart();
        if (Sound != null)
            Get<SoundSource>()!.PlayOnce(Sound);
        // Camera and screen are optional: without them the prop still breaks.
        World.Camera?.Get<ExampleCamera>()?.Tremble();
        Scenes.First<ExampleScreen>()?.Earn(Worth);
    }
}
