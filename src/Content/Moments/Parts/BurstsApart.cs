using Ashbrand.Content.Targets.Cuts;

namespace Ashbrand.Content.Moments;

/// <summary>Pieces of something that bursts jump away from its middle and turn their insides up.</summary>
public sealed class BurstsApart : Component
{
    const float Kick = 7;

    /// <summary>Metres a second.</summary>
    const float Lift = 4;
    static readonly Vector3 sidewards = new(3, 1, 2);

    public List<Body> Pieces = [];

    /// <summary>In its own space.</summary>
    public Vector3 Middle;

    /// <summary>Called with the place where it was touched and the direction of the push.</summary>
    public void Burst(Vector3 point, Vector3 normal)
    {
        var centre = Entity.PointOutside(Middle);
        for (int i = 0; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            piece.Get<Renderer>()?.On = true;
            var way = Mix.Direction(piece.Entity.Position - centre);
            var speed = way * sidewards + Vector3.UnitY * (Lift + i % 3);
            var axis = new Vector3(way.Z, .35f * (i % 3 - 1), -way.X);
            piece
                .Entity.Add<FlyingPart>()
                .Fly(piece, speed, way * Kick, axis * (4 + i % 3), axis * 6);
        }
    }
}
