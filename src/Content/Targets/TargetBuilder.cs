using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// Builds a target from its row of the table. On the root stand its worth and what ends with it; below
/// the model stands all that outlives it.
/// </summary>
static class TargetBuilder
{
    /// <summary>Rewards stop growing at so many times their start.</summary>
    const int RewardCap = 111;
    const float TouchedShare = .92f;
    const float TouchedHeight = 2;
    const float TouchedAhead = .55f;
    const float PostShare = .4f;

    public static Entity Build(TargetKind kind) => Build(kind, PropLibrary.Of(kind.Name));

    /// <summary>Also what is no prop of the road.</summary>
    public static Entity Build(TargetKind kind, Prop prop)
    {
        var mesh = PropWorkshop.Whole(prop);
        var root = Entity.New(kind.Title);
        root.Layer = TargetLayers.Targets;
        AddTouched(root, mesh, kind.Class == TargetClass.Post);
        var model = Entity.New("Model", root);
        var parts = PropWorkshop.Pieces(prop, kind.Cut).Select(piece => AddPart(model, piece));
        var target = root.Add<SliceTargetDefault>(it =>
        {
            it.meshRoot = model;
            it.fakeSwingTargetsList = [.. parts];
            // The cut throws them.
            it.fakeSliceTopForceSettings = it.fakeSliceBottomForceSettings = Vector3.Zero;
            SetWorth(it, kind);
            SetHits(it, kind);
        });
        AddShow(model, kind, mesh);
        var traits = new TargetTraits(root, model, kind, mesh, target.fakeSwingTargetsList);
        foreach (var trait in kind.Traits)
            traits.Add(trait);
        target.onKilledEvent.Wire(root.Add<ForgeFarmer>().IncreaseForge);
        if (kind.Class == TargetClass.Chest)
            AddMoney(model, mesh);
        else
            TargetSigns.AddStars(root, mesh.Max.Y);
        if (kind.Class is TargetClass.Firm or TargetClass.Hard or TargetClass.Post)
            TargetSigns.AddHealth(root, mesh.Max.Y);
        // Those that come to life hidden would find none.
        foreach (var addOn in root.AllBelow<SliceTargetComponentBase>(hidden: true))
            addOn.sliceTarget = target;
        return root;
    }

    /// <summary>
    /// Seen from behind, a blade seems to go through things that lie a little ahead of it. So what can be
    /// touched is taller than what is seen, and begins sooner. Posts are thin: a pass meets them once
    /// or twice.
    /// </summary>
    static void AddTouched(Entity root, Mesh mesh, bool isPost)
    {
        var size = (mesh.Max - mesh.Min) * TouchedShare;
        size.Y = MathF.Max(size.Y, TouchedHeight);
        float front = isPost ? 0 : TouchedAhead;
        size.Z = isPost ? size.Z * PostShare : size.Z + front;
        AddBody(root, size, new Vector3((mesh.Max.X + mesh.Min.X) / 2, size.Y / 2, -front / 2));
    }

    static void AddBody(Entity entity, Vector3 size, Vector3 centre)
    {
        entity.Add<Body>(body => body.Held = true);
        entity.Add<Collider>(collider =>
        {
            collider.Shape = new Box { Size = size };
            collider.Centre = centre;
            collider.IsSensor = true;
        });
    }

    public static SliceRigid AddPart(Entity model, PropPiece piece)
    {
        var entity = Entity.New("Part", model);
        entity.Layer = TargetLayers.Parts;
        entity.LocalPosition = piece.Centre;
        AddBody(entity, (piece.Mesh.Max - piece.Mesh.Min) * .8f, Vector3.Zero);
        var renderer = entity.Add<Renderer>(it =>
        {
            it.Mesh = piece.Mesh;
            it.Shared = [Plain, Plain];
            it.On = false;
        });
        return entity.Add<SliceRigid>(part =>
        {
            part.rb = entity.Get<Body>();
            part.rb!.HasGravity = false;
            part.col = entity.Get<Collider>();
            part.skinnedRenderer = renderer;
        });
    }

    static Material Plain
    {
        get
        {
            const string Path = "Materials/Plain";
            if (!Catalog.Has(Path))
                Catalog.Add(Path, () => new Material());
            return Catalog.Load<Material>(Path)!;
        }
    }

    static void SetWorth(SliceTargetDefault it, TargetKind kind)
    {
        it.myID = kind.Name;
        it.questType = kind.Quest;
        it.health = kind.Health;
        it.strength = kind.Strength;
        it.rewardValue = kind.Reward;
        it.enableMaxHealth = it.enableMaxStr = it.enableMaxMoney = true;
        it.maxHealthValue = kind.HealthCap;
        it.maxStrValue = kind.StrengthCap;
        it.maxMoneyValue = kind.Reward * RewardCap;
        // As fast as swords get better; long blades meet more posts, so those hurt less and less.
        it.hardnessRatio = .017f;
        it.strRatio = .0065f;
        it.rewardRatio = 1;
        it.damageRatio = it.endRatio = 0;
        it.canAddMoney = kind.Class == TargetClass.Chest;
    }

    static void SetHits(SliceTargetDefault it, TargetKind kind)
    {
        it.takeDamageWhileSolid = true;
        it.hitSfx = kind.HitSound;
        it.deathSfx = kind.DeathSound;
        // What falls at once has one sound.
        it.ignoreHitSfxOnDeath = kind.Class == TargetClass.Soft;
        if (kind.Class != TargetClass.Post)
            return;
        it.isSolid = it.useImpactEffect = it.ignoreStunOnOneShot = true;
        // They are the thumb's: no cannon clears the way for who doesn't steer.
        (it.isImmuneHelper, it.canAddSliceTarget) = (true, false);
        it.stunPower = -5;
        it.stunDuration = .4f;
    }

    static void AddShow(Entity model, TargetKind kind, Mesh mesh)
    {
        var size = mesh.Max - mesh.Min;
        var whole = Entity.New("Whole", model);
        whole.Add<Renderer>(it =>
        {
            it.Mesh = mesh;
            it.GroundShade = MathF.Max(size.X, size.Z) * .62f;
        });
        var hidden = kind.Hidden.Select(name => Hide(model, name)).ToList();
        model.Add<CutShow>(show =>
        {
            show.Whole = whole;
            show.Hidden = hidden;
            show.Look = new CutLook
            {
                Spray = kind.Spray,
                Colours = [.. kind.Colours],
                Size = Math.Clamp((size.X + size.Y) / 2, .75f, 1.3f),
                Middle = (mesh.Max + mesh.Min) / 2,
                Lightness = kind.Class switch
                {
                    TargetClass.Post => .6f,
                    TargetClass.Hard => .8f,
                    _ => 1,
                },
            };
        });
    }

    static Entity Hide(Entity model, string prop)
    {
        const float Size = .55f;
        var thing = Entity.New(prop, model);
        thing.LocalScale = new Vector3(Size);
        thing.Add<Renderer>(it =>
        {
            it.Mesh = PropWorkshop.Whole(prop);
            it.GroundShade = Size * .6f;
        });
        return thing;
    }

    /// <summary>Coins on top that bounce with each blow and fly up in the end.</summary>
    static void AddMoney(Entity model, Mesh mesh)
    {
        var pile = Entity.New("Money", model);
        pile.LocalPosition = new Vector3(0, mesh.Max.Y + .28f, 0);
        model.Add<SliceTargetExtraMoney>(money =>
        {
            money.moneyTransform = pile;
            money.moneyBlueprint = Catalog.Load<Entity>(TargetSigns.MoneyPath);
            money.moneyParticleBlueprint = Catalog.Load<Particles>(TargetSigns.MoneyBurstPath);
            money.punchScale = new Vector3(.2f);
            money.duration = .2f;
        });
    }
}
