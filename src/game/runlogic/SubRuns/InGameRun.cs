using Korvat.Core;
using Talvo.Balance;
using Talvo.Character;
using Talvo.Data;
using Talvo.Events;

namespace Talvo.GameLogic;

/// <summary>A part of a run with one kind of movement.</summary>
public abstract class InGameRun(GameplaySessionManager gameplaySessionManager)
{
    protected readonly GameplaySessionManager _gameplaySessionManager = gameplaySessionManager;
    protected readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    protected readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();
    protected readonly CharacterEvents _characterEvents = EventLocator.Find<CharacterEvents>();

    /// <summary>From 0 to 1.</summary>
    public float RunPerformance { get; protected set; }

    /// <summary>Metres since this part started.</summary>
    public float DistanceSoFar { get; protected set; }

    public virtual void Start() => DistanceSoFar = 0;

    /// <param name="time">The frame time in seconds.</param>
    public virtual void Update(float time) { }

    public abstract void End();

    /// <summary>Called when the vehicle crashes into a lane object.</summary>
    public virtual void UpdateRunPerformance(LaneObjectType laneObjectType) { }
}
