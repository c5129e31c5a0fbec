/*
 * Gives each kind of look its three forms: an `Icon` for the card, a mesh for the podium and an
 * entity to wear. `LookCatalog` reads `Card` and `Podium` and calls `Worn` when it needs the
 * template. The base record holds the shared work: `WithSword` poses a hand with its sword, and
 * `Wear` makes a root with a cosmetic component and a child that carries the mesh. The records
 * below choose the shapes and the component type.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Looks;

/// <summary>How one look is built: on a card, on the podium, and worn.</summary>
abstract record LookModel
{
    /// <summary>How the hand stands on the podium, whose top lies at height 0.</summary>
    protected static readonly Matrix4x4 HandPlace =
        Matrix4x4.CreateRotationX(.95f)
        * Matrix4x4.CreateRotationY(-MathF.PI / 2 + .5f)
        * Matrix4x4.CreateScale(1.38f)
        * Matrix4x4.CreateTranslation(.66f, 1.62f, 0);

    public abstract Icon Card { get; }
    /// <summary>
    /// Each read builds the shape anew, so callers pass it on as a delegate and keep the finished
    /// mesh.
    /// </summary>
    public abstract MeshBuilder Podium { get; }

    /// <summary>The template that the player wears.</summary>
    public abstract Entity Worn(string name);

    /// <summary>
    /// The leftmost matrix acts first. The sword is turned and shrunk in the hand's own space, then
    /// goes through `HandPlace` like the hand, so it stays in the grip if that place changes. Its
    /// full scale is .62 * 1.38, about .86.
    /// </summary>
    protected static MeshBuilder WithSword(MeshBuilder hand) =>
        new MeshBuilder()
            .Append(hand, HandPlace)
            .Append(
                Swords.Held(SwordColours.Blue),
                Matrix4x4.CreateRotationY(1.25f) * Matrix4x4.CreateScale(.62f) * HandPlace
            );

    /// <summary>The mesh stands in a child, as the second hand of a run looks for it there.</summary>
    protected static Entity Wear<T>(string name, Func<MeshBuilder> shape, string part)
        where T : CosmeticObject, new()
    {
        var root = Entity.New(name);
        AddMesh(root, part, $"Models/Looks/{name}/{part}", shape);
        root.Add<T>();
        return root;
    }

    protected static void AddMesh(Entity root, string part, string path, Func<MeshBuilder> shape)
    {
        // A path that is already filed is left alone, so `Worn` can run again for the same look.
        // Name and part together must therefore stand for one shape only.
        if (!Catalog.Has(path))
            MadeOnce.Add(path, () => Meshes.Near(path, shape));
        Entity.New(part, root).Add<Renderer>(it => it.Mesh = Catalog.Load<Mesh>(path));
    }
}

sealed record HandLook(HandCostume Costume) : LookModel
{
    const float PodiumSleeve = 1;

    public override Icon Card => IconLibrary.Hand(Costume);

    /// <summary>
    /// Hand and arm are joined about the same origin before `WithSword` poses them as one.
    /// </summary>
    public override MeshBuilder Podium =>
        WithSword(
            HandCostumes
                .Make(Costume)
                .Append(
                    ArmModel.Build(HandCostumes.CuffColour(Costume), PodiumSleeve),
                    Matrix4x4.Identity
                )
        );

    /// <summary>
    /// Only the hand is worn; the sleeve comes from the outfit.
    /// </summary>
    public override Entity Worn(string name) =>
        Wear<HandCostumeObject>(name, () => HandCostumes.Make(Costume), "Hand_Renderer");
}

sealed record TrinketLook(Trinket Trinket) : LookModel
{
    public override Icon Card =>
        new(
            () => Trinkets.Make(Trinket),
            .68f,
            new(.02f, Trinket == Trinket.Feather ? -.58f : -.52f, 0),
            .3f,
            .1f,
            Detail: 2
        );

    /// <summary>It keeps upright before the wrist; the hand comes from what is worn.</summary>
    public override MeshBuilder Podium =>
        new MeshBuilder().Append(
            Trinkets.Make(Trinket),
            Matrix4x4.CreateScale(1.12f)
                * Matrix4x4.CreateRotationZ(-.08f)
                * Matrix4x4.CreateTranslation(.2f, 1.24f, .78f)
        );

    public override Entity Worn(string name) =>
        Trinket == Trinket.Ring
            ? Nothing(name)
            : Wear<AccessoryObject>(name, () => Trinkets.Make(Trinket), "Trinket");

    /// <summary>
    /// No mesh, but still an `AccessoryObject`, because the catalog loads each worn template as a
    /// `CosmeticObject`.
    /// </summary>
    static Entity Nothing(string name)
    {
        var root = Entity.New(name);
        root.Add<AccessoryObject>();
        return root;
    }
}

/// <summary>In a sword run it hangs at the wrist, as small as a trinket.</summary>
sealed record GunLook(GunSkin Skin) : LookModel
{
    public override Icon Card =>
        new(() => GunSkins.Whole(Skin), 1.2f, new(0, .36f, -.3f), 2.2f, .3f, Detail: 2);

    /// <summary>The gun floats over its podium.</summary>
    public override MeshBuilder Podium =>
        new MeshBuilder().Append(
            GunSkins.Whole(Skin),
            Matrix4x4.CreateTranslation(0, -.2f, .35f)
                * Matrix4x4.CreateRotationX(-.2f)
                * Matrix4x4.CreateRotationY(-2.25f)
                * Matrix4x4.CreateScale(2.15f)
                * Matrix4x4.CreateTranslation(0, 1.95f, 0)
        );

    public override Entity Worn(string name) => Wear<AccessoryObject>(name, Charm, "Trinket");

    /// <summary>
    /// The quarter turn brings the gun's z axis upright, then it is halved and lowered. A point at
    /// z = -1 ends at y = -.5 - .4 = -.9. The shift comes last, so the scale does not shrink it.
    /// </summary>
    MeshBuilder Charm() =>
        Trinkets
            .Make(Trinket.Ring)
            .Append(
                GunSkins.Whole(Skin),
                Matrix4x4.CreateRotationX(-MathF.PI / 2)
                    * Matrix4x4.CreateScale(.5f)
                    * Matrix4x4.CreateTranslation(0, -.4f, 0)
            );
}

/// <summary>Everybody has it.</summary>
sealed record PlainSleeve : LookModel
{
    public override Icon Card => IconLibrary.Hand(HandCostume.Bare);

    /// <summary>
    /// The sleeve has no podium shape of its own and shows the bare hand's.
    /// </summary>
    public override MeshBuilder Podium => new HandLook(HandCostume.Bare).Podium;

    public override Entity Worn(string name) => Wear<OutfitObject>(name, ArmModel.Build, "Sleeve");
}

sealed record OutfitLook(Outfit Outfit) : LookModel
{
    /// <summary>
    /// What the worn sleeve passes to `Outfits.Sleeve`; the podium passes 1.
    /// </summary>
    const float FullSleeve = 6.5f;

    public override Icon Card =>
        new(() => Outfits.Fist(Outfit), 1.04f, new(0, -.2f, .38f), .8f, .25f, Detail: 2);

    public override MeshBuilder Podium =>
        WithSword(Outfits.Hand(Outfit).Append(Outfits.Sleeve(Outfit, 1), Matrix4x4.Identity));

    /// <summary>
    /// The glove is filed before it is loaded a few lines below, so that order must stay. Its name,
    /// such as KnightGlove, gives its mesh a path apart from the sleeve's. `GloveController` puts
    /// this glove on a player whose hand is the default one, and `HeldByPlayer` checks for it too.
    /// </summary>
    public override Entity Worn(string name)
    {
        string glovePath = $"Looks/{name}/Glove";
        Catalog.Template(
            glovePath,
            () =>
                Wear<HandCostumeObject>($"{name}Glove", () => Outfits.Hand(Outfit), "Hand_Renderer")
        );
        var sleeve = Wear<OutfitObject>(name, () => Outfits.Sleeve(Outfit, FullSleeve), "Sleeve");
        // `Wear` has just added the `OutfitObject`, so `Get` finds it.
        sleeve.Get<OutfitObject>()!.Glove = Catalog.Load<HandCostumeObject>(glovePath);
        return sleeve;
    }
}
