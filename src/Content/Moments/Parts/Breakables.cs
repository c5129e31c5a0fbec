/*
 * Builds a barrel and a lollipop that break when touched, and registers their meshes and crumb
 * effects. Register has to run before AddBarrel or AddLollipop, which look both up by name. Each
 * of these makes its root and target through New, adds held pieces through AddPiece and finishes
 * with AddBurst. That last step wires the break event to BurstsApart, which throws the pieces
 * outwards, and gives the target its crumbs and coins.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>What bursts at a touch: a barrel full of coins and a giant lollipop.</summary>
static class Breakables
{
    static readonly ModelFolder models = new("Breakables");

    const float BarrelSize = 1.15f;
    const float LollipopSize = 1.25f;

    static readonly int[] woods = [0xF2A04A, 0xFFD9A0, 0xD07A30];

    /// <summary>From a blade's view they begin sooner than they are seen, as all targets do.</summary>
    static readonly Vector3 touched = new(1.6f, 3, 2.4f);

    public static void Register()
    {
        for (int i = 0; i < BreakModels.Staves.Length; i++)
        {
            // Read outside the lambda, since the loop variable i is shared by all lambdas of the
            // loop and moves on.
            int colour = BreakModels.Staves[i];
            models.Add($"Stave {i}", () => BreakModels.Stave(colour));
        }
        foreach (float height in BreakModels.HoopHeights)
            models.Add(NameOfHoop(height), () => Hoop(height));
        models.Add("Heap", BreakModels.CoinHeap);
        models.Add("Candy", BreakModels.Candies, crease: 70);
        models.Add("Stick", BreakModels.Stick);
        for (int i = 0; i < BreakModels.ShardCount; i++)
        {
            // A copy for each turn of the loop. With i itself, a lambda called after the loop
            // would ask for shard ShardCount, one past the last.
            int index = i;
            models.Add($"Shard {i}", () => BreakModels.Shard(index), crease: 70);
        }
        Catalog.Template(CrumbsPath("Wood"), () => Crumbs(woods));
        Catalog.Template(CrumbsPath("Candy"), () => Crumbs(BreakModels.Colours));
    }

    /// <summary>
    /// Register and AddBarrel both take the name from here, so that a height finds the mesh stored
    /// for it.
    /// </summary>
    static string NameOfHoop(float height) => $"Hoop {height}";

    static string CrumbsPath(string name) => $"Effects/Breakables/{name}";

    /// <summary>With the sprung one as blend shape 0.</summary>
    static Mesh Hoop(float height)
    {
        // The sprung shape is the same hoop with its points moved, so both have the same points in
        // the same order, as a blend shape needs.
        var hoop = BreakModels.Hoop(height);
        return hoop.ToMesh("hoop", blends: ("sprung", hoop.Moved(BreakModels.Spring)))
            .With(Meshes.AtDetail(.5f, () => BreakModels.Hoop(height)).ToLevel(15));
    }

    // ---- the barrel ----

    public static Entity AddBarrel(Entity under, Vector3 place, int reward)
    {
        // Places and sizes below are those of an unscaled barrel; the root's scale enlarges them.
        var root = New<BreakTargetBarrel>("Barrel", under, place, BarrelSize, out var barrel);
        (barrel.rewardValue, barrel.breakSfx) = (reward, SfxData.Of("Sounds/SFX_BarrelBreak"));
        barrel.moneyMdl = root.Show("Money", models["Heap"]).Entity;
        for (int i = 0; i < BreakModels.StaveCount; i++)
        {
            // The half step puts the middle of a stave, not a seam, half a stave's width from
            // zero. With 10 staves the first would stand at 18 degrees and the next at 54.
            var turn = Entity.RotationOf(0, 360 * (i + .5f) / BreakModels.StaveCount, 0);
            var at = Vector3.Transform(BreakModels.StaveMiddle.InGame(), turn);
            // Two colours in turn, so BreakModels.Staves needs at least two entries.
            var stave = AddPiece(root, models[$"Stave {i % 2}"], at, new Vector3(.35f, 1.6f, .12f));
            stave.Entity.LocalRotation = turn;
            barrel.rbs.Add(stave);
        }
        foreach (float height in BreakModels.HoopHeights)
        {
            var hoop = AddPiece(
                root,
                models[NameOfHoop(height)],
                Vector3.UnitY * height,
                new Vector3(1.2f, .15f, 1.2f)
            );
            // Hoops go behind the staves in the list. BurstsApart takes lift and spin from the
            // index, so the order changes how pieces fly.
            barrel.rbs.Add(hoop);
            barrel.smRenderers.Add(hoop.Get<Renderer>()!);
        }
        AddBurst(root, barrel, barrel.rbs, Vector3.UnitY * .8f, "Wood", coins: 9);
        return root;
    }

    // ---- the lollipop ----

    public static Entity AddLollipop(Entity under, Vector3 place, int reward)
    {
        var root = New<BreakTargetLollipop>("Lollipop", under, place, LollipopSize, out var sweet);
        (sweet.rewardValue, sweet.breakSfx) = (reward, SfxData.Of("Sounds/SFX_LollipopCrack"));
        root.Show("Stick", models["Stick"]);
        // The whole candy and its shards fill the same place; only one of the two is to be seen at
        // a time.
        sweet.mainHull = root.Show("Candy", models["Candy"], BreakModels.CandyMiddle).Entity;
        for (int i = 0; i < BreakModels.ShardCount; i++)
        {
            var at = BreakModels.CandyMiddle + BreakModels.ShardMiddle(i);
            var shard = AddPiece(
                root,
                models[$"Shard {i}"],
                at.InGame(),
                new Vector3(.6f, .6f, .3f)
            );
            // Seen when the whole candy is gone.
            shard.Get<Renderer>()!.On = false;
            // BurstsApart switches the renderer of each piece in this list on again, so a shard
            // left out would stay unseen.
            sweet.rbs.Add(shard);
        }
        AddBurst(root, sweet, sweet.rbs, BreakModels.CandyMiddle, "Candy", coins: 5);
        return root;
    }

    // ---- what both have ----

    static Entity New<T>(string name, Entity under, Vector3 place, float size, out T target)
        where T : BreakTargetBase, new()
    {
        var root = Entity.New(name, under);
        root.LocalPosition = place;
        root.LocalScale = new Vector3(size);
        root.Layer = TargetLayers.Breakables;
        var edge = root.Add<Collider>(it =>
        {
            // Divided by the size because the root's scale multiplies it again: for the barrel 3 /
            // 1.15 = 2.61, and 2.61 * 1.15 = 3. Both things are thus touched from equally far.
            it.Shape = new Box { Size = touched / size };
            // Half the height up, so the box stands on the root's ground. Along the road it
            // reaches from -1.8 to .6, mostly towards the player who is coming.
            it.Centre = new Vector3(0, touched.Y / 2, -.6f) / size;
        });
        root.Add<StruckFromNear>(it => it.Struck = edge);
        target = root.Add<T>(it => it.mainCollider = edge);
        return root;
    }

    /// <summary>
    /// Held until the burst, so that the pieces keep the shape of the whole. The box is a rough one
    /// in the piece's own space.
    /// </summary>
    static Body AddPiece(Entity root, Mesh mesh, Vector3 place, Vector3 size)
    {
        var entity = root.Show("Piece", mesh, place).Entity;
        entity.Layer = TargetLayers.Parts;
        entity.Add<Collider>(it => it.Shape = new Box { Size = size });
        return entity.Add<Body>(it => it.Held = true);
    }

    /// <summary>
    /// Call it after the first model is shown under the root, because the last line needs a
    /// renderer on the first child. The middle is in the root's space; BurstsApart turns it into a
    /// place on the road.
    /// </summary>
    static void AddBurst(
        Entity root,
        BreakTargetBase target,
        List<Body> pieces,
        Vector3 middle,
        string crumbs,
        int coins
    )
    {
        // Gets the target's own list, not a copy, so target and burst speak of the same bodies.
        var burst = root.Add<BurstsApart>(it => (it.Pieces, it.Middle) = (pieces, middle));
        target.OnBreak.Wire(burst.Burst);
        target.breakParticleTemplate = Catalog.Load<Particles>(CrumbsPath(crumbs));
        var money = Entity.New("Coins", root);
        money.LocalPosition = middle;
        target.moneyParticle = money.Add<Particles>(it =>
        {
            // The common description comes first; the number of coins then replaces its bursts.
            // The other way round it could be overwritten.
            Sprays.Describe(Spray.Coins, it);
            it.Bursts = [new(0, coins)];
        });
        // The first child is the coin heap in the barrel and the stick in the lollipop.
        root.Children[0].Get<Renderer>()!.GroundShade = 1.1f;
    }

    /// <summary>Crumbs, stars and a flash.</summary>
    static Entity Crumbs(int[] colours)
    {
        var root = Entity.New("Crumbs");
        root.Add<Particles>(it =>
        {
            Sprays.Describe(Spray.Blocks, it);
            // Nobody has to start or clear away a copy: it plays as it appears and removes itself.
            // Stars and flash are its children and go with it.
            it.PlaysAtStart = it.RemoveWhenDone = true;
            it.Size = new(.1f, .22f);
            it.Palette = [.. colours.Select(colour => Colour.Of(colour))];
        });
        Entity
            .New("Stars", root)
            .Add<Particles>(it =>
            {
                Sprays.Describe(Spray.Stars, it);
                it.PlaysAtStart = true;
                it.Palette = [Colour.White, Colour.Of(0xFFE27A), Colour.Of(0xFFB33A)];
            });
        // One star that does not move: it swells from 1.1 to 2.2 within .05 seconds and is back at
        // 1.1 after .16.
        Entity
            .New("Flash", root)
            .Add<Particles>(it =>
            {
                (it.Seconds, it.Bursts, it.Life) = (0, [new(0, 1)], .16f);
                (it.Extent, it.Speed) = (Vector3.Zero, 0);
                (it.Size, it.Sprite, it.Light) = (2.2f, Sprite.Star, .3f);
                it.StartColour = Colour.Of(0xFFF2B0);
                it.Sizes = Curve.Of((0, .5f), (.3f, 1), (1, .5f));
            });
        return root;
    }
}
