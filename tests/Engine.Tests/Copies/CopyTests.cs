/*
 * Copies entity trees, components and assets and checks what the copy shares with its source.
 * References into the copied tree must lead to the copy's own parts, while those to outsiders and
 * assets stay as they are. Holder has a field for each kind of place where a reference can hide,
 * from lists and structs to the variables of lambdas. Tests fill a Holder, copy it and then look
 * at both sides, as the source must not change.
 */
namespace Ashbrand.Engine.Tests.Copies;

public class CopyTests
{
    sealed class Record
    {
        public Entity? Goal;
        public Record? Next;
    }

    /// <summary>
    /// The field of the same name replaces the property that the record would make, so a copy has
    /// to redirect a read-only field inside a struct.
    /// </summary>
    readonly record struct Seat(Entity Owner)
    {
        public readonly Entity Owner = Owner;
    }

    /// <summary>A map that keeps itself in lists.</summary>
    sealed class Mirrored : Dictionary<string, Entity>, ICopyAware
    {
        public List<string> Names = [];
        public List<Entity> Things = [];

        public void BeforeCopy() => (Names, Things) = ([.. Keys], [.. Values]);

        /// <summary>
        /// Add throws on a key that is already there, so this relies on the copied map starting
        /// empty. The lists come over with their entities already redirected.
        /// </summary>
        public void AfterCopy()
        {
            for (int i = 0; i < Names.Count; i++)
                Add(Names[i], Things[i]);
        }
    }

    sealed class Holder : Component
    {
        public List<Entity> List = [];
        public Dictionary<Entity, int> Map = [];
        public Entity[,] Grid = new Entity[1, 1];
        public Seat Seat;
        public (Entity Thing, int Count)[] Pairs = [];
        public Record? Record;
        public Mirrored Mirrored = [];
        public FloatAsset? Asset;
        public Action? Method;
        public Action? Lambda;
        public Listeners Clicked = new();
        public readonly List<int> Numbers = [];

        /// <summary>
        /// Private fields and properties such as Told don't come along in a copy, which starts with
        /// their first values; public fields do, even read-only ones such as Numbers.
        /// </summary>
        int runs;

        public int Runs => runs;
        public string Told { get; set; } = "";

        public void Count() => runs++;
    }

    sealed class FloatAsset : DataAsset
    {
        public float Value;
        public Listeners Changed = new();
        public int Loads;

        protected internal override void OnLoaded() => Loads++;
    }

    [Fact]
    public void WhatPointsIntoTheTreePointsIntoTheCopy()
    {
        Loop.Reset();
        var outsider = Entity.New("Outsider");
        var holder = Entity.New("Root").Add<Holder>();
        var child = Entity.New("Child", holder.Entity).Add<Holder>();
        holder.List.AddRange([child.Entity, outsider]);
        holder.Map[outsider] = 1;
        // Entities are keys here, so the copy must file this entry under the new child; the order
        // of the entries is kept.
        holder.Map[child.Entity] = 2;
        holder.Grid[0, 0] = child.Entity;
        holder.Seat = new Seat(child.Entity);
        holder.Pairs = [(child.Entity, 5), (outsider, 6)];
        holder.Record = new Record { Goal = child.Entity };
        // The record points to itself: the copy must do the same, and copying must come to an end.
        holder.Record.Next = holder.Record;
        holder.Mirrored["child"] = child.Entity;
        holder.Asset = new FloatAsset();
        holder.Numbers.Add(7);

        var copy = holder.Copy();

        var other = copy.Entity.Children[0];
        Assert.NotSame(child.Entity, other);
        Assert.Equal([other, outsider], copy.List);
        Assert.Equal([(outsider, 1), (other, 2)], copy.Map.Select(pair => (pair.Key, pair.Value)));
        Assert.Same(other, copy.Grid[0, 0]);
        Assert.Same(other, copy.Seat.Owner);
        Assert.Equal([(other, 5), (outsider, 6)], copy.Pairs);
        Assert.Same(other, copy.Record!.Goal);
        Assert.Same(copy.Record, copy.Record.Next);
        Assert.NotSame(holder.Record, copy.Record);
        Assert.Same(other, copy.Mirrored["child"]);
        // An asset that a component points to is shared, not copied with it.
        Assert.Same(holder.Asset, copy.Asset);
        Assert.Equal([7], copy.Numbers);
        Assert.NotSame(holder.Numbers, copy.Numbers);
        Assert.Same(child.Entity, holder.List[0]);
    }

    [Fact]
    public void MethodsAndLambdasReachTheCopysChildAndTheOutsider()
    {
        Loop.Reset();
        var outsider = Entity.New("Outsider").Add<Holder>();
        var holder = Entity.New("Root").Add<Holder>();
        var child = Entity.New("Child", holder.Entity).Add<Holder>();
        int calls = 0;
        holder.Method = child.Count;
        holder.Lambda = () =>
        {
            child.Count();
            outsider.Count();
            child.Told += ++calls;
        };
        // Wired listeners go along with a copy, added ones don't. The one added below throws, so
        // it would show up in Log.Errors if it were copied.
        holder.Clicked.Wire(holder.Lambda);
        holder.Clicked.Add(() =>
            throw new InvalidOperationException("Added listeners stay behind.")
        );
        holder.Count();
        holder.Told = "old";

        var copy = holder.Copy();
        copy.Method!();
        copy.Lambda!();
        copy.Clicked.Raise();

        var other = copy.Entity.Children[0].Get<Holder>()!;
        // The copied child is counted by Method, by Lambda and by the wired listener, which makes
        // 3. The outsider is counted only by the last two, and the first child not at all.
        Assert.Equal((3, 2, 0), (other.Runs, outsider.Runs, child.Runs));
        // The lambda's own variables are the copy's, and both lambdas still share them.
        Assert.Equal(("12", 0), (other.Told, calls));
        Assert.Equal((0, ""), (copy.Runs, copy.Told));
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void ACopyStandsWhereItWasAskedForBeforeItsFirstCallback()
    {
        Loop.Reset();
        var template = Building.Silently(() =>
        {
            var root = Entity.New("Tree");
            root.LocalPosition = new Vector3(1, 0, 0);
            root.LocalAngles = new Vector3(0, 90, 0);
            root.SetLayer(4);
            root.Add<Probe>();
            Entity.New("Hidden", root).Shown = false;
            return root;
        });
        template.Get<Probe>()!.On = false;
        var parent = Entity.New("Parent");
        parent.Position = new Vector3(10, 0, 0);

        var plain = template.Copy();
        var under = template.Copy(parent);
        var placed = template.Copy(parent, new Vector3(3, 0, 0));

        Assert.Equal(new Vector3(1, 0, 0), plain.Position);
        // Under a parent the template's local place is kept: 10 + 1 = 11.
        Assert.Equal(new Vector3(11, 0, 0), under.Position);
        Assert.Equal(90, under.Angles.Y, 3);
        // A given place is meant in the world, so the parent's 10 isn't added, and the template's
        // turn of 90 degrees is dropped.
        Assert.Equal(3, placed.Position.X, 4);
        Assert.Equal(Vector3.Zero, placed.Angles);
        // Only the root's name gets the suffix; children keep theirs.
        Assert.Equal(
            ("Tree (Clone)", "Hidden", 4),
            (under.Name, under.Children[0].Name, under.Layer)
        );
        Assert.False(under.Children[0].Shown);
        Assert.False(under.Get<Probe>()!.On);
        Assert.Equal(new Vector3(1, 0, 0), template.Position);
    }

    [Fact]
    public void ACopiedAssetHasItsOwnValuesAndNoListenersOfCode()
    {
        Loop.Reset();
        var asset = new FloatAsset { Value = 2 };
        asset.Changed.Wire(() => asset.Value++);
        asset.Changed.Add(() => asset.Value = 100);

        var copy = asset.Copy();
        copy.Changed.Raise();

        // The wired lambda now raises the copy's Value from 2 to 3 and leaves the source at 2. Had
        // the added listener come along, a Value would be 100.
        Assert.Equal((3f, 2f, 1), (copy.Value, asset.Value, copy.Loads));
    }
}
