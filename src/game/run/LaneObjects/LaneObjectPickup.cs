using Talvo.Data;

namespace Talvo.Track;

/// <summary>A collectable lane object.</summary>
public class LaneObjectPickup : LaneObjectBase
{
    public enum PickupObjectType
    {
        Coin = 0,
        PigeonGeneral = 1,
        Pigeon = 2,
        GadgetCharger = 6,
        PowerupGeneral = 7,
        TimeExtension = 8,
        Suitcase = 9,
        BossFightWeaponCharger = 10,
        CoinBundle = 11,
        DistanceBooster = 12,
        ScoreBooster = 13,
    }

    public PickupObjectType PickupType;

    /// <summary>Whether the vacuum attracts it. An attracted pickup counts as a coin.</summary>
    public bool IsVacuumable = true;

    /// <summary>True while a vacuum pulls it in. Only that vacuum moves it then.</summary>
    public bool IsCaught => !Colliders[0].Enabled;

    /// <summary>Run distance at the pickup's position.</summary>
    public float DistanceFromStart { get; set; }
    public override LaneObjectType Type => LaneObjectType.Pickupable;
}
