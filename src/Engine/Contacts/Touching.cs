/*
 * Turns the colliders that Space notes as moved into pairs that touch, and calls the components on
 * both sides. Step drives it: TestMoved looks around each moved proxy and marks the pairs it meets
 * with the number of the pass, Sort reads these marks to part what goes on from what ended, and
 * Tell then delivers what ended, began and held, in this order. A live pair stands both in pairs,
 * for lookup, and in touching, for the walk, so the two must change together.
 */
namespace Ashbrand.Engine;

/// <summary>Finds out after each step who touches whom, and tells both.</summary>
static class Touching
{
    /// <summary>
    /// Solids count as touching up to the first distance and part at the second; otherwise a piece
    /// at rest would begin anew all the time.
    /// </summary>
    const float Near = .01f;
    const float Apart = .02f;

    sealed class Pair
    {
        public Proxy A = null!;
        public Proxy B = null!;
        public int LifeOfA;
        public int LifeOfB;
        public Touch Touch;
        /// <summary>
        /// Set only when a test finds the two touching; after a failed one the old number stays,
        /// and Sort takes the pair for ended.
        /// </summary>
        public long TestedIn;
        public long BegunIn;

        /// <summary>Neither was hidden or switched off since it began.</summary>
        public bool Holds => A.IsIn && B.IsIn && A.Life == LifeOfA && B.Life == LifeOfB;

        public bool IsSensor => A.IsSensor || B.IsSensor;
        public ContactCalls Hears => A.Hears | B.Hears;
    }

    /// <summary>
    /// The proxy with the lower Order comes first in the key, so two proxies share one entry
    /// whoever tests them.
    /// </summary>
    static readonly Dictionary<(Proxy, Proxy), Pair> pairs = [];
    static readonly List<Pair> touching = [];
    static readonly Stack<Pair> spare = new();
    static readonly List<Pair> ended = [];
    static readonly List<Pair> begun = [];
    static readonly List<Pair> held = [];
    static readonly List<Proxy> moved = [];
    static readonly uint[] separated = new uint[Layers.Count];
    static long pass;

    static readonly Comparison<Pair> alongTheWay = (one, other) =>
        one.Touch.Share != other.Touch.Share ? one.Touch.Share.CompareTo(other.Touch.Share)
        : one.A.Order != other.A.Order ? one.A.Order.CompareTo(other.A.Order)
        : one.B.Order.CompareTo(other.B.Order);

    public static void Separate(int layerA, int layerB)
    {
        // Both directions are kept, so MayMeet needs to look up only one: for layers 2 and 5,
        // entry 2 gains bit 5 and entry 5 gains bit 2.
        separated[layerA] |= 1u << layerB;
        separated[layerB] |= 1u << layerA;
    }

    /// <summary>
    /// Two without a body must not count as the same body, hence the test for null. Sort asks here
    /// as well, so a pair that may no longer meet is dropped without an end.
    /// </summary>
    public static bool MayMeet(Proxy a, Proxy b) =>
        a.Entity != b.Entity
        && (a.Body == null || a.Body != b.Body)
        && !Layers.Holds(separated[a.Layer], b.Layer)
        && a.Touches
        && b.Touches;

    public static void Step()
    {
        pass++;
        // Changed fields make a proxy stale, and Refresh puts what was stale into Space.Moved;
        // TestMoved would miss both if it came earlier.
        Space.ReadLooks();
        Space.Refresh();
        TestMoved();
        Sort();
        Tell(ended, ContactCalls.SensorEnded, ContactCalls.HitEnded);
        Tell(begun, ContactCalls.SensorBegan, ContactCalls.HitBegan);
        Tell(held, ContactCalls.SensorHeld, ContactCalls.HitHeld);
        foreach (var pair in ended)
            spare.Push(pair);
        ended.Clear();
        begun.Clear();
        held.Clear();
    }

    // ---- testing ----

    static void TestMoved()
    {
        float longestWay = 0;
        float longestInTree = 0;
        // Way and MovedIn must be known for all before the first test, since a test reads those of
        // the other proxy too.
        foreach (var proxy in Space.Moved)
        {
            proxy.HasMoved = false;
            if (!proxy.IsIn)
                continue;
            moved.Add(proxy);
            proxy.MovedIn = pass;
            proxy.JudgeWay();
            float way = proxy.Way.Length();
            longestWay = MathF.Max(longestWay, way);
            if (!proxy.IsFlying)
                longestInTree = MathF.Max(longestInTree, way);
        }
        Space.Moved.Clear();

        foreach (var proxy in moved)
            if (proxy.Touches)
                TestAround(proxy, proxy.IsFlying ? longestInTree : longestWay);
        foreach (var proxy in moved)
        {
            // What it only passed must be seen to end.
            if (proxy.IsSweeping)
                Space.NoteMoved(proxy);
            proxy.BeginWay();
        }
        moved.Clear();
    }

    static void TestAround(Proxy proxy, float longestWay)
    {
        var min = proxy.WorldBoundingBox.Min.Plain() - new Vector3(Apart);
        var max = proxy.WorldBoundingBox.Max.Plain() + new Vector3(Apart);
        float reach = 0;
        if (proxy.IsSweeping)
        {
            // Its turn may reach out farther, and the others may have come towards it meanwhile.
            var turn =
                proxy.Rotation != proxy.LastRotation
                    ? new Vector3(proxy.Form.Half.Length())
                    : default;
            // The box stands where the way ended; min - Way is where it began. From 4 to 5 after a
            // way of 3 it spans 1 to 5, before margin and turn.
            min = Vector3.Min(min, min - proxy.Way) - turn;
            max = Vector3.Max(max, max - proxy.Way) + turn;
            reach = longestWay;
        }
        // The others are found where they stand now, so the search reaches out by the longest way;
        // IsWithin then checks each with its own way against the smaller box.
        var (low, high) = (min - new Vector3(reach), max + new Vector3(reach));
        // What flies looks only in the tree, so two that fly are never tested against each other.
        // The list belongs to Space and its next query overwrites it, so the loop must not ask
        // Space.
        var others = proxy.IsFlying ? Space.WithinTree(low, high) : Space.Within(low, high);
        foreach (var other in others)
            if (
                IsMine(proxy, other)
                && IsHeard(proxy, other)
                && other.IsWithin(min, max, other.Way)
                && MayMeet(proxy, other)
            )
                Test(proxy, other);
    }

    /// <summary>Of two that moved only one tests the pair: the one that sweeps, or else the first.</summary>
    static bool IsMine(Proxy proxy, Proxy other) =>
        other.MovedIn != pass
        || (proxy.IsSweeping == other.IsSweeping ? proxy.Order < other.Order : proxy.IsSweeping);

    static bool IsHeard(Proxy proxy, Proxy other)
    {
        var calls = proxy.IsSensor || other.IsSensor ? ContactCalls.Sensor : ContactCalls.Hit;
        return ((proxy.Hears | other.Hears) & calls) != 0;
    }

    static void Test(Proxy proxy, Proxy other)
    {
        var (a, b) = proxy.Order < other.Order ? (proxy, other) : (other, proxy);
        var pair = pairs.GetValueOrDefault((a, b));
        // A pair whose proxy was hidden meanwhile is still found here but no longer holds, so it
        // begins anew in the same object.
        bool wasTouching = pair is { Holds: true };

        var touch = default(Touch);
        bool isMet =
            proxy.IsSweeping
            && Narrow.Sweep(proxy, other, bothMove: other.MovedIn == pass, out touch);
        // Sweep took proxy as the first, but the pair keeps its touch as seen from a.
        if (isMet && proxy != a)
            touch = touch with { Normal = -touch.Normal };
        if (!isMet && !IsClose(a, b, wasTouching))
            return;
        // The place is worked out for a new contact or if somebody hears Held; else the last one
        // known is kept, and the end is told with it.
        if (!isMet && (!wasTouching || (pair!.Hears & ContactCalls.Held) != 0))
            touch = Narrow.At(a, b);
        else if (!isMet)
            touch = pair!.Touch;

        pair ??= NewPair(a, b);
        pair.Touch = touch;
        pair.TestedIn = pass;
        if (wasTouching)
            return;
        pair.LifeOfA = a.Life;
        pair.LifeOfB = b.Life;
        pair.BegunIn = pass;
        begun.Add(pair);
    }

    /// <summary>
    /// Solids with a gap of .015 stay a pair (.015 &lt;= .02) but do not become one (.015 &gt;
    /// .01).
    /// </summary>
    static bool IsClose(Proxy a, Proxy b, bool wasTouching) =>
        a.IsSensor || b.IsSensor
            ? Narrow.Overlap(a, b)
            : Narrow.Distance(a, b) <= (wasTouching ? Apart : Near);

    static Pair NewPair(Proxy a, Proxy b)
    {
        if (!spare.TryPop(out var pair))
            pair = new Pair();
        pair.A = a;
        pair.B = b;
        pairs[(a, b)] = pair;
        touching.Add(pair);
        return pair;
    }

    /// <summary>
    /// What moved and was not met again has ended; what was hidden is forgotten without a word.
    /// </summary>
    static void Sort()
    {
        int kept = 0;
        // Kept pairs close ranks in place: if the second of three ends, the third moves to slot 1,
        // kept is 2 and RemoveRange cuts the last slot. Two at rest need no test and stay.
        for (int i = 0; i < touching.Count; i++)
        {
            var pair = touching[i];
            bool isTested = pair.TestedIn == pass;
            bool hasMoved = pair.A.MovedIn == pass || pair.B.MovedIn == pass;
            if (pair.Holds && (isTested || !hasMoved))
            {
                touching[kept++] = pair;
                // Held is first told in the step after Began.
                if (pair.BegunIn != pass && (pair.Hears & ContactCalls.Held) != 0)
                    held.Add(pair);
                continue;
            }
            pairs.Remove((pair.A, pair.B));
            if (pair.Holds && MayMeet(pair.A, pair.B))
                ended.Add(pair);
            else
                spare.Push(pair);
        }
        touching.RemoveRange(kept, touching.Count - kept);
        ended.Sort(alongTheWay);
        begun.Sort(alongTheWay);
        held.Sort(alongTheWay);
    }

    // ---- telling ----

    static void Tell(List<Pair> list, ContactCalls ofSensor, ContactCalls ofHit)
    {
        foreach (var pair in list)
        {
            // An earlier contact may have hidden one of them.
            if (!pair.Holds || pair.A.Collider.IsSilenced || pair.B.Collider.IsSilenced)
                continue;
            var call = pair.IsSensor ? ofSensor : ofHit;
            if ((pair.Hears & call) == 0)
                continue;
            // Both are told, even if the first hides the second.
            var (a, b) = (pair.A.Collider, pair.B.Collider);
            var (bodyOfA, bodyOfB) = (pair.A.Body, pair.B.Body);
            var (point, normal) = (pair.Touch.Point, pair.Touch.Normal);
            // A hears the kept normal turned round and B hears it as it is, so each gets it from
            // its own side.
            Tell(a, bodyOfA, call, ContactOf(a, b, bodyOfB, point, -normal));
            Tell(b, bodyOfB, call, ContactOf(b, a, bodyOfA, point, normal));
        }
    }

    static Contact ContactOf(
        Collider mine,
        Collider other,
        Body? body,
        Vector3 point,
        Vector3 normal
    ) =>
        new()
        {
            Mine = mine,
            Other = other,
            Body = body,
            Point = point,
            Normal = normal,
        };

    static void Tell(Collider mine, Body? body, ContactCalls call, in Contact contact)
    {
        Tell(mine.Entity, call, contact);
        // The entity of the body hears too, but not a second time if the collider sits on it.
        if (body != null && body.Entity != mine.Entity)
            Tell(body.Entity, call, contact);
    }

    static void Tell(Entity entity, ContactCalls call, in Contact contact)
    {
        // Counted before the calls, so a component that a call appends does not hear this contact.
        int count = entity.ComponentList.Count;
        for (int i = 0; i < count; i++)
        {
            var component = entity.ComponentList[i];
            if ((component.Hears & call) == 0 || component.IsSilenced)
                continue;
            // A listener that throws must stop neither the others nor Step, which still has its
            // lists to clear.
            try
            {
                Call(component, call, contact);
            }
            catch (Exception failure)
            {
                Log.Error(failure, $"{component}, {call}");
            }
        }
    }

    static void Call(Component component, ContactCalls call, in Contact contact)
    {
        switch (call)
        {
            case ContactCalls.SensorBegan:
                component.OnSensorBegan(contact);
                break;
            case ContactCalls.SensorHeld:
                component.OnSensorHeld(contact);
                break;
            case ContactCalls.SensorEnded:
                component.OnSensorEnded(contact);
                break;
            case ContactCalls.HitBegan:
                component.OnHitBegan(contact);
                break;
            case ContactCalls.HitHeld:
                component.OnHitHeld(contact);
                break;
            case ContactCalls.HitEnded:
                component.OnHitEnded(contact);
                break;
        }
    }

    [OnReset]
    static void Clear()
    {
        pairs.Clear();
        touching.Clear();
        spare.Clear();
        ended.Clear();
        begun.Clear();
        held.Clear();
        moved.Clear();
        // Separated layers are forgotten too, so Separate must be called again after a reset.
        Array.Clear(separated);
        pass = 0;
    }
}
