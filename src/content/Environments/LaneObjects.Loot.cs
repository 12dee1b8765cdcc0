/*
 * Builds the templates of coins and other loot. AddCoin makes its own template with two levels of
 * detail, while the other pickups go through BeginLoot, which adds the collider, shadow,
 * shimmering beam and pickup type. AddLootPickup then adds a model and a looping clip that moves
 * it. The pigeon pickups also start from BeginLoot but bring their own model.
 */
using Korvat.Util.MaterialAnimation;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Track;
using static Talvo.Track.LaneObjectPickup;

namespace Talvo.Content.Environments;

/// <content>Pickups.</content>
internal sealed partial class LaneObjects
{
    /// <summary>
    /// Shared by the coin's models and its collider, so that they stay centred on each other.
    /// </summary>
    private const float CoinHeight = 0.62f;
    private const float LootHeight = 0.95f;

    /// <summary>Beyond this distance, a coin is too small to show its star.</summary>
    private const float CoinDetailDistance = 25;
    private const float CoinShadowDistance = 35;

    /// <summary>The coin's shader spins it. The vacuum aims the model's origin at its nozzle.</summary>
    private void AddCoin()
    {
        var coin = Begin<LaneObjectPickup>("LO_Coin", "Pickupable")
            .AddModels(Coin.Build(), Coin.BuildFar(), CoinDetailDistance, CoinHeight, Materials.Coin)
            .AddSphereCollider(0.45f, CoinHeight)
            .AddShadow(SoftQuads.RoundShadow(0.62f, 0.30f, 0.34f), drawDistance: CoinShadowDistance);
        coin.Object.PickupType = PickupObjectType.Coin;
    }

    private void AddLoot()
    {
        AddLootPickup("LO_Suitcase", PickupObjectType.Suitcase, Suitcase.Build());
        // Only the model is scaled by 1.5; the collider, beam and shadow keep the size that
        // BeginLoot gives all loot.
        AddLootPickup("LO_Suitcase_Big", PickupObjectType.Suitcase, new MeshBuilder().Add(Suitcase.Build(), Pose.At(0, 0, 0, scale: 1.5f)));
        AddLootPickup("LO_ScoreBooster", PickupObjectType.ScoreBooster, StarBadge.Build());
        AddLootPickup("LO_Time_Extension", PickupObjectType.TimeExtension, Stopwatch.Build());
        AddLootPickup("LO_CoinEpic00", PickupObjectType.CoinBundle, CoinHeap.Build());
    }

    /// <summary>Adds a pickup that bobs and turns in a beam of light.</summary>
    private void AddLootPickup(string name, PickupObjectType type, MeshBuilder shape)
    {
        // This overload names the part "Model", which the paths of the clip below depend on.
        var loot = BeginLoot<LaneObjectPickup>(name, type).AddModel(shape, Materials.Figure);
        const float period = 3;
        // The position track also lifts the model to LootHeight, since AddModel leaves it at the
        // ground. Without the track it would sit at the origin, below the collider's centre.
        loot.AddLoopingClip(
            period,
            ClipTrack.Position("root/Model", new(), Sway(period, 0.07f, rest: LootHeight), new()),
            ClipTrack.Rotation("root/Model", Curve.Linear((0, -6)), Sway(period, 32), new())
        );
    }

    /// <summary>Begins a pickup with a beam of light and no model.</summary>
    private LaneObjectBuilder<T> BeginLoot<T>(string name, PickupObjectType type)
        where T : LaneObjectPickup, new()
    {
        var loot = Begin<T>(name, "Pickupable").AddSphereCollider(0.6f, LootHeight).AddShadow(SoftQuads.RoundShadow(0.9f, 0.5f, 0.4f));
        (loot.Object.PickupType, loot.Object.IsVacuumable) = (type, false);
        // Returned as a Transform by this overload, which gives access to the beam's object for
        // the animators.
        var beam = loot.AddModel("Beam", SoftQuads.LootBeam().ToMesh("Loot beam"), Materials.Glow).SceneObject;
        beam.Add<MaterialAnimator>();
        var shimmer = beam.Add<MaterialAnimatorColor>();
        (shimmer.propertyName, shimmer.useWiggle, shimmer.wiggleLerpDuration) = ("_Color", true, 0.15f);
        (shimmer.wiggleMinColor, shimmer.wiggleMaxColor) = (new(0.85f, 1, 1, 0.75f), new(1.15f, 1, 1, 1.2f));
        return loot;
    }
}
