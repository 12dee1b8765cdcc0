/*
 * Mirrors the score and star events of a run on a text board. The constructor subscribes one
 * handler per value and draws the initial state; each handler passes its number to UpdateValue,
 * which redraws both lines only on a change. The owner must call Close to end the subscriptions.
 */
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.GUI.Plain;

/// <summary>Placeholder display of distance, coins, score and stars.</summary>
internal sealed class PlainScoreBoard
{
    private readonly ScoreEvents _scoreEvents = EventLocator.Find<ScoreEvents>();
    private readonly ObjectiveEvents _objectiveEvents = EventLocator.Find<ObjectiveEvents>();
    /// <summary>
    /// Field initializers run before the constructor body, so the board exists before any listener
    /// is able to call Refresh.
    /// </summary>
    private readonly Board _board = Board.Show("Run");
    private int _distance;
    private int _coins;
    private int _score;
    private int _stars;

    public PlainScoreBoard()
    {
        _scoreEvents.DistanceChanged.AddListener(OnDistanceChanged);
        _scoreEvents.SoftCurrencyChanged.AddListener(OnCoinsChanged);
        _scoreEvents.FullScoreChanged.AddListener(OnScoreChanged);
        _objectiveEvents.StarChanged.AddListener(OnStarChanged);
        Refresh();
    }

    /// <summary>
    /// Removes the listeners before closing, so that no later event writes to a closed board.
    /// </summary>
    public void Close()
    {
        _scoreEvents.DistanceChanged.RemoveListener(OnDistanceChanged);
        _scoreEvents.SoftCurrencyChanged.RemoveListener(OnCoinsChanged);
        _scoreEvents.FullScoreChanged.RemoveListener(OnScoreChanged);
        _objectiveEvents.StarChanged.RemoveListener(OnStarChanged);
        _board.Close();
    }

    private void OnDistanceChanged(int distance) => UpdateValue(ref _distance, distance);

    private void OnCoinsChanged(ObjectiveValues before, ObjectiveValues now, bool isShown) =>
        UpdateValue(ref _coins, (int)now.GetFullValue());

    /// <summary>
    /// The cast drops the fraction, so a move from 120.2 to 120.9 stays at 120 and causes no
    /// redraw.
    /// </summary>
    private void OnScoreChanged(float score) => UpdateValue(ref _score, (int)score);

    private void OnStarChanged(int stars) => UpdateValue(ref _stars, stars);

    /// <summary>
    /// Takes the field by reference, so one comparison serves all four values.
    /// </summary>
    private void UpdateValue(ref int shown, int value)
    {
        if (shown == value)
            return;
        shown = value;
        Refresh();
    }

    private void Refresh() => _board.Write($"{_distance} m    <sprite=0> {_coins}", $"{_score}    {PlainStars.Format(_stars)}");
}
