using System.Numerics;
using Korvat.Utils;
using Stage;

namespace Talvo.Effects;

/// <summary>The effects of agents, vehicles, gadgets and lane objects. Those of lane objects may begin when the runner comes near.</summary>
public class FxEventManager : FxEventManagerBase<FxEventType>
{
    /// <summary>How near the runner comes before it awakes; 0 for at once.</summary>
    public float DistanceAwake;

    /// <summary>As <see cref="DistanceAwake"/>, for the second of the two events.</summary>
    public float DistanceCharacter;

    private bool _wasAwakePlayed;
    private bool _wasCharacterDistancePlayed;

    public override void Reset(bool forced)
    {
        base.Reset(forced);
        if (forced)
            _wasAwakePlayed = _wasCharacterDistancePlayed = false;
    }

    /// <summary>Plays each of the two events once, until the next forced reset.</summary>
    public void UpdateCharacterPosition(Vector3 position)
    {
        if (!SceneObject.IsActiveInTree || (_wasAwakePlayed && _wasCharacterDistancePlayed))
            return;
        var distanceSqr = Vector3.DistanceSquared(position, Transform.Position);
        PlayWhenNear(FxEventType.INGAME_LO_Awake, DistanceAwake, distanceSqr, ref _wasAwakePlayed);
        PlayWhenNear(FxEventType.INGAME_LO_CharacterDistance, DistanceCharacter, distanceSqr, ref _wasCharacterDistancePlayed);
    }

    /// <summary>The first in the given trees, level by level.</summary>
    public static FxEventManager? FindManager(IReadOnlyList<Transform> roots)
    {
        while (roots.Count > 0)
        {
            foreach (var root in roots)
                if (root.SceneObject.Get<FxEventManager>() is { } manager)
                    return manager;
            roots = [.. roots.SelectMany(root => root.Children)];
        }
        return null;
    }

    private void PlayWhenNear(FxEventType fxevent, float distance, float distanceSqr, ref bool wasPlayed)
    {
        if (wasPlayed || !(distance * distance < MathUtils.Epsilon || distanceSqr < distance * distance))
            return;
        Play(fxevent);
        wasPlayed = true;
    }
}
