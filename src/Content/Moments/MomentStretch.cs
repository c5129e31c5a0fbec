using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Moments;

/// <summary>A big moment on a road. The targets that stand here in any case gather around it.</summary>
public sealed class MomentStretch : ChunkGroupBase
{
    /// <summary>That of the moment.</summary>
    public string Name = "";

    public override void Build()
    {
        var moment = Moment.Of(Name);
        if (Catalog.Load<Entity>(moment.Path) is { } template)
        {
            MadeOnce.Prepare(template);
            // Shown with all others when the player comes near. It sleeps until then: whoever listens to a
            // target is deaf for good once it was hidden.
            var room = Entity.New("Moment", Entity);
            room.Shown = IsBehindCover;
            var piece = template.Copy(room);
            piece.LocalPosition = Vector3.Zero;
            chunkTargetList.Add(piece.Get<ChunkTarget>()!);
            Gather(moment.Crowd);
        }
        base.Build();
    }

    void Gather(Vector2[] places)
    {
        foreach (var things in sectorObjectCreator!.sliceTargetDataToParentDict.Values)
            for (int i = 0; i < things.ValueList.Count && i < places.Length; i++)
                things.ValueList[i] = Moved(things.ValueList[i], places[i]);
    }

    static string Moved(string line, Vector2 place)
    {
        var sections = line.Split(SectorObjectData.SeparatorInterdepartmental);
        if (SectorObjectData.TryReadPlace(sections[1], out var before))
            sections[1] = SectorObjectData.WritePlace(
                before with
                {
                    Position = new Vector3(place.X, 0, place.Y),
                }
            );
        return string.Join(SectorObjectData.SeparatorInterdepartmental, sections);
    }
}
