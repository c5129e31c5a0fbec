/*
 * Builds a fighter's body as a tree of joints, each carrying a part that can come loose, and hangs
 * armour slots and the sword on those parts. The constructor makes joints and parts first, then
 * the slots that sit on the parts, then the model that is given both. Hold is called afterwards by
 * whoever owns the sword, and fills its mounts for each mode. HidesUnderHelmet works by itself
 * from then on, switching the hair by the state of the helmet slot.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A body whose joints hang on each other and bear their names. On each joint sits the part that is seen,
/// and on the parts the armour and the sword, so that they go with it when it falls.
/// </summary>
sealed class Figure
{
    /// <summary>What everything moves away from when the body falls apart.</summary>
    const Joint Middle = Joint.Chest;
    /// <summary>
    /// Multiplies the way from the chest axis by axis: a part .1 to the side gets .27 of sideways
    /// burst, one .1 higher gets .15 upwards.
    /// </summary>
    static readonly Vector3 outwards = new(2.7f, 1.5f, 2.7f);
    const float Upwards = 1.25f;

    // How large parts are for the floor on which they fall.
    static readonly Vector3 torso = new(.5f, .6f, .4f);
    /// <summary>
    /// For everything but the chest, head and hips included.
    /// </summary>
    static readonly Vector3 limb = new(.2f, .24f, .2f);

    readonly FighterBody body;
    /// <summary>
    /// Both arrays are indexed by the number of the joint, so those numbers must stay within 0 and
    /// JointCount - 1.
    /// </summary>
    readonly Entity[] joints = new Entity[Skeleton.JointCount];
    readonly BattleBodyPart[] parts = new BattleBodyPart[Skeleton.JointCount];

    /// <summary>It looks at the viewer when its root isn't turned.</summary>
    public Figure(FighterBody body, Entity root, Pose pose)
    {
        this.body = body;
        // Goes by rising number, so a parent needs a lower number than its children: AddJoint
        // looks the parent up in the array, where a later one would still be null.
        foreach (var joint in Enum.GetValues<Joint>())
            AddJoint(joint, root, pose);
        Slots = AddSlots(root);
        Model = root.Add<BattleModel>(model =>
        {
            model.armorSlotManager = Slots;
            model.bodyParts = [.. parts];
        });
    }

    public BattleArmorSlotManager Slots { get; }
    public BattleModel Model { get; }

    /// <summary>The joints that move with each breath.</summary>
    public List<Entity> Chest =>
        [
            joints[(int)Joint.Chest],
            joints[(int)Joint.RightUpperArm],
            joints[(int)Joint.LeftUpperArm],
        ];

    /// <summary>
    /// The part and not the joint, so that what is hung on it falls with the head.
    /// </summary>
    public Entity Head => parts[(int)Joint.Head].Entity;

    void AddJoint(Joint joint, Entity root, Pose pose)
    {
        // Only the hips take their place from the pose. The other joints keep the plan's offsets
        // and are merely turned, so a pose can't change the length of a limb.
        bool isFirst = joint == Joint.Hips;
        var entity = Entity.New($"{joint}", isFirst ? root : joints[(int)Skeleton.Parent(joint)]);
        var place = isFirst
            ? Skeleton.HipsPlace(body.Plan, pose)
            : Skeleton.Offset(body.Plan, joint);
        entity.LocalPosition = place.InGame();
        entity.LocalRotation = pose.RotationOf(joint);
        joints[(int)joint] = entity;
        parts[(int)joint] = AddPart(joint, entity);
    }

    BattleBodyPart AddPart(Joint joint, Entity under)
    {
        var renderer = under.Show($"{joint} part", body.MeshOf(joint));
        // Each part gets a material of its own, so that a change to one doesn't show on the
        // others.
        renderer.Shared = [new Material()];
        var rigid = renderer.Entity.GoesLoose(joint == Joint.Chest ? torso : limb);
        // AddSlots finds this entity again by its name, so the two must agree. Bosses have none,
        // and the search then gives null.
        if (joint == Joint.Head && body.IsHero)
            renderer.Entity.Show("Hair", body.Hair);
        return renderer.Entity.Add<BattleBodyPart>(part =>
        {
            part.parent = under;
            part.rb = rigid;
            part.mRenderer = renderer;
            part.burst = Burst(joint);
        });
    }

    Vector3 Burst(Joint joint)
    {
        // The sine varies the lift between .85 and 1.65 by the joint's number, the same at each
        // fall; number 0 gives 1.25. The chest, with no way from itself, gets the lift alone.
        float lift = Upwards + .4f * MathF.Sin((int)joint * 2.1f);
        var away = Skeleton.Straight(body.Plan, joint) - Skeleton.Straight(body.Plan, Middle);
        return (away * outwards + new Vector3(0, lift, 0)).InGame();
    }

    BattleArmorSlotManager AddSlots(Entity root)
    {
        // The slots come before the hair, which needs the helmet's slot to watch.
        var slots = Enum.GetValues<ArmourSlot>().ToDictionary(slot => slot, AddSlot);
        if (parts[(int)Joint.Head].Entity.BelowNamed("Hair") is { } hair)
            hair.Add<HidesUnderHelmet>(it =>
                (it.Helmet, it.Look) = (slots[ArmourSlot.Helmet], hair.Get<Renderer>())
            );
        return root.Add<BattleArmorSlotManager>(all =>
        {
            all.front = slots[ArmourSlot.Front];
            all.back = slots[ArmourSlot.Back];
            all.cape = slots[ArmourSlot.Cape];
            all.helmet = slots[ArmourSlot.Helmet];
            all.leftUpperArm = slots[ArmourSlot.LeftUpperArm];
            all.leftLowerArm = slots[ArmourSlot.LeftLowerArm];
            all.leftHand = slots[ArmourSlot.LeftHand];
            all.rightUpperArm = slots[ArmourSlot.RightUpperArm];
            all.rightLowerArm = slots[ArmourSlot.RightLowerArm];
            all.rightHand = slots[ArmourSlot.RightHand];
            all.shield = slots[ArmourSlot.Shield];
        });
    }

    BattleArmorSlot AddSlot(ArmourSlot slot)
    {
        var entity = Entity.New($"{slot} slot", parts[(int)slot.JointOf()].Entity);
        entity.LocalScale = body.Plan.ArmourScale(slot);
        return entity.Add<BattleArmorSlot>(it => it.armorSlotType = ArmourTemplates.SlotOf(slot));
    }

    /// <summary>Into the right hand. `roll` turns it in the fist, so that its flat side is seen.</summary>
    public void Hold(BattleSword sword, float roll)
    {
        var hand = Entity.New("Sword", parts[(int)Joint.RightHand].Entity);
        // An entity takes scale, turn and place separately, so the matrix is split into the three.
        Matrix4x4.Decompose(
            Skeleton.SwordInHand(body.Plan, roll).InGame(),
            out var scale,
            out var turn,
            out var place
        );
        var lying = Entity.RotationOf(PartModels.Lying);
        hand.LocalScale = scale;
        // The right factor acts first: the lying rotation is undone, and only then is the sword
        // turned into the fist.
        hand.LocalRotation = turn * Quaternion.Inverse(lying);
        hand.LocalPosition = place;
        sword.swordContainerData = SwordCatalogs.Parts;
        // Sword and shooter share one set of mounts, so whatever stretches it for one mode
        // stretches it for the other. The axe has its own.
        var ofSword = Mounts(hand, SwordMounts.OfSword);
        Mount(sword, SwordModeTypes.Sword, ofSword);
        Mount(sword, SwordModeTypes.Shooter, ofSword);
        Mount(sword, SwordModeTypes.Axe, Mounts(hand, SwordMounts.OfAxe));
    }

    /// <summary>What fills a road would hide the arena: here swords grow only a part of the way.</summary>
    static SwordMounts Mounts(Entity hand, Func<Entity, SwordMounts> build)
    {
        // Two holders, one inside the other, because each follows a single stretched entity.
        // Length is held back along z to .55 and width along x to .6; a share of 1 leaves an axis
        // alone. The mounts must lie below both, or the holders would have no effect on them.
        var length = Entity.New("Length held", hand);
        var width = Entity.New("Width held", length);
        var mounts = build(Entity.New("Mounts", width));
        length.Add<HoldsForm>(it =>
        {
            it.Stretched = mounts.Stretched[SwordPartsType.Length];
            it.Share = new Vector3(1, 1, .55f);
        });
        width.Add<HoldsForm>(it =>
        {
            it.Stretched = mounts.Stretched[SwordPartsType.Width];
            it.Share = new Vector3(.6f, 1, 1);
        });
        return mounts;
    }

    static void Mount(BattleSword sword, SwordModeTypes mode, SwordMounts mounts)
    {
        sword.powerRootPartSpawnRoot[mode] = mounts.Places[SwordPartsType.Power];
        // Runs once for each mode, so sword and shooter each get a guard of their own at the same
        // place.
        sword.durabilityPartSpawnRoot[mode] = SoftlyStretched(
            mounts.Places[SwordPartsType.Durability]
        );
        sword.speedRootPartSpawnRoot[mode] = mounts.Places[SwordPartsType.Speed];
        sword.scaleRoots[mode] = mounts.Stretched;
    }

    /// <summary>A guard grows with the blade, but only half as much.</summary>
    static Entity SoftlyStretched(Entity place)
    {
        var holder = Entity.New("Holder", place);
        var root = Entity.New("Guard", holder);
        holder.Add<HoldsForm>(it =>
        {
            it.Stretched = root;
            it.Share = new Vector3(.5f, .5f, 1);
        });
        // Parts are spawned under the inner entity, whose growth the holder above it softens.
        return root;
    }
}

/// <summary>Hair that a helmet would push through.</summary>
public sealed class HidesUnderHelmet : Component
{
    public BattleArmorSlot? Helmet;
    public Renderer? Look;

    /// <summary>
    /// Looks again each frame, so the hair comes back when the helmet is lost, without anyone
    /// having to tell it.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (Helmet != null && Look != null)
            Look.On = !Helmet.IsFull;
    }
}
