using System.Numerics;
using Korvat.Utils;
using Stage;

namespace Talvo.Effects;

/// <summary>
/// The effects of agents, vehicles, gadgets and lane objects. Lane object effects can be triggered by the runner's distance.
/// </summary>
public class FxEventManager : FxEventManagerBase<FxEventType>
{
    /// <summary>The runner's distance at which the awake event plays; 0 plays it immediately.</summary>
    public float DistanceAwake;

    /// <summary>Like <see cref="DistanceAwake"/>, for the character-distance event.</summary>
    public float DistanceCharacter;

    private float _distanceAwakeSqr;
    private float _distanceCharacterSqr;
    private bool _wasAwakePlayed;
    private bool _wasCharacterDistancePlayed;

    public override void Init()
    {
        _distanceAwakeSqr = SquareOf(DistanceAwake);
        _distanceCharacterSqr = SquareOf(DistanceCharacter);
    }

    public override void Reset(bool forced)
    {
        base.Reset(forced);
        if (forced)
            _wasAwakePlayed = _wasCharacterDistancePlayed = false;
    }

    /// <summary>Plays each of the two distance events once until the next forced reset.</summary>
    public void UpdateCharacterPosition(Vector3 position)
    {
        if (!SceneObject.IsActiveInHierarchy || (_wasAwakePlayed && _wasCharacterDistancePlayed))
            return;
        var distanceSqr = Vector3.DistanceSquared(position, Transform.Position);
        PlayWhenNear(FxEventType.INGAME_LO_Awake, distanceSqr < _distanceAwakeSqr, ref _wasAwakePlayed);
        PlayWhenNear(FxEventType.INGAME_LO_CharacterDistance, distanceSqr < _distanceCharacterSqr, ref _wasCharacterDistancePlayed);
    }

    /// <inheritdoc cref="FxUtils.FindManager"/>
    public static FxEventManager? FindManager(IReadOnlyList<Transform> roots) => FxUtils.FindManager<FxEventManager>(roots);

    private void PlayWhenNear(FxEventType fxevent, bool isNear, ref bool wasPlayed)
    {
        if (wasPlayed || !isNear)
            return;
        Play(fxevent);
        wasPlayed = true;
    }

    private static float SquareOf(float distance) =>
        MathUtils.Approximately(distance * distance, 0, MathUtils.Epsilon) ? float.PositiveInfinity : distance * distance;
}
