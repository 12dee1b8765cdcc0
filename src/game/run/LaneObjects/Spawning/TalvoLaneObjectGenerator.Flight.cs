using Stage;

namespace Talvo.Track;

/// <content>
/// Raises the coins to a flying runner, so that the rows on the ground are rows in the air for the time of a flight, and runners on foot never
/// see coins out of reach.
/// </content>
public partial class TalvoLaneObjectGenerator
{
    /// <summary>Seconds in which the coins rise after the take-off, and sink when the flight ends.</summary>
    private const float CoinRiseTime = 0.5f;

    /// <summary>How much higher above its position the body of a flying runner is than that of a coin.</summary>
    private const float BodyOffset = 0.3f;

    /// <summary>From 0 for coins where they were spawned to 1 for coins at the height of the runner.</summary>
    private float _coinRise;

    private void RaiseCoins(float deltaTime, float runnerHeight)
    {
        var previous = _coinRise;
        _coinRise = Geometry.MoveTowards(previous, _characterManager.IsFlyMode() ? 1 : 0, deltaTime / CoinRiseTime);
        if (previous == 0 && _coinRise == 0)
            return;
        var flightHeight = runnerHeight + BodyOffset;
        foreach (var wrapper in _laneObjects)
        {
            if (wrapper.LaneObject is not LaneObjectPickup { PickupType: LaneObjectPickup.PickupObjectType.Coin, IsCaught: false } coin)
                continue;
            var height = Geometry.Lerp(wrapper.Height, MathF.Max(wrapper.Height, flightHeight), Geometry.SmoothStep(_coinRise));
            coin.Transform.Position = coin.Transform.Position with { Y = height };
        }
    }
}
