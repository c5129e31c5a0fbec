using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The chest opens once its gift is the player's: first the lid, then the light behind it. The panel gives
/// up the room of its button, and the sum arrives in the purse above it.
/// </summary>
public sealed class OpensGift : Component
{
    const string Path = "Models/Gift of the crowd";
    const float Seconds = .4f;

    /// <summary>Metres, for the open chest.</summary>
    const float SeenHeight = 1.9f;

    /// <summary>Of the buttons.</summary>
    const float Room = 330;

    public PopupOffer? Offer;
    public Entity? Lid;
    public Picture? Light;

    public static void Register()
    {
        MadeOnce.Add(Path, () => GiftChest.Full().ToMesh("gift of the crowd"));
        MadeOnce.Add($"{Path}/Lid", () => GiftChest.Lid().ToMesh("lid"));
    }

    internal static void Build(PopupOffer popup, Entity window, Func<Entity> addStage)
    {
        var light = Kit.Light(window, Festive.Beams(Palette.PaleGold), Spot.Inside(8));
        light.Colour = Colour.White.Fade(0);
        var stage = addStage();
        stage.Get<Preview>()!.Height = SeenHeight;
        var chest = Entity.New("Chest", stage);
        chest.LocalAngles = new Vector3(16, 24, 0);
        chest.Show("Box", Catalog.Load<Mesh>(Path)!);
        var lid = chest.Show("Lid", Catalog.Load<Mesh>($"{Path}/Lid")!, GiftChest.Hinge).Entity;
        chest.MoveToShowroom();
        Kit.MoneyPill(popup.Entity, "").Entity.Add<ShowsMoney>();
        popup.Entity.Add<OpensGift>(it => (it.Offer, it.Lid, it.Light) = (popup, lid, light));
    }

    protected override void OnFirstFrame() => Offer!.OnRewardedClaimedAction += Open;

    void Open()
    {
        Offer!.midGroundRoot!.Get<Area>()!.Size -= new Vector2(0, Room);
        float angle = GiftChest.LidAngle * 180 / MathF.PI;
        Tween
            .Value(0, angle, Seconds, open => Lid!.LocalAngles = new Vector3(open, 0, 0))
            .With(Ease.OutBack);
        Tween
            .Value(0, 1, Seconds, share => Light!.Colour = Colour.White.Fade(share))
            .After(Seconds / 2);
    }
}
