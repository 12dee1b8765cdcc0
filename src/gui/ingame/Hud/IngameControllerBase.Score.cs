using Korvat.GUIEngine;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.GUI;

/// <content>Score, multiplier, distance, coins and the floating score labels.</content>
public abstract partial class IngameControllerBase<T>
{
    /// <summary>Score gains below this limit are added up in one label, because they are too frequent for separate labels.</summary>
    private const float SmallGainLimit = 20;

    private readonly GuiText _scoreText = new();
    private readonly GuiText _distanceText = new();
    private readonly GuiText _currencyText = new();

    /// <summary>The floating labels, which are used in turn.</summary>
    private (DataField Label, DataField Animation, GuiText Text)[] _actionScoreLabels = [];
    private int _actionScoreIndex;

    /// <summary>Index of the floating label that shows the sum of small gains, or -1.</summary>
    private int _sumLabelIndex = -1;
    private float _smallGainSum;

    /// <summary>Real time at which the label with the sum has faded out.</summary>
    private double _sumLabelEnd;
    private bool _needActionScoreTexts;
    private int _fullScoreValue;
    private string _distanceUnit = "";
    private int oldDistance = -1;

    /// <summary>The buffer of the label that <see cref="PlayScoreAnimation"/> plays next.</summary>
    protected GuiText NextLabelText => _actionScoreLabels[_actionScoreIndex].Text;

    /// <summary>Shows the change of the action score in a floating label.</summary>
    protected abstract void OnActionScoreGained(float value, float extraValue);

    protected virtual void SetSoftCurrency(ObjectiveValues? previous, ObjectiveValues values, bool showLabel) =>
        Row.Currency.SetSingleValue(Grouped(_currencyText, (int)values.GetFullValue()));

    protected void PlayScoreAnimation(GuiText text, Color color)
    {
        if (_actionScoreIndex == _sumLabelIndex)
            _sumLabelIndex = -1;
        PlayLabel(TakeLabel(), text, color, GUIIngameBase.FloatClip);
    }

    /// <summary>
    /// Shows gained points in a floating label. Small gains, such as those of a row of coins, add up in a smaller label while it is visible.
    /// </summary>
    protected void ShowGain(float points, Color color)
    {
        if (points >= SmallGainLimit)
        {
            PlayScoreAnimation(NextLabelText.Set("+").AppendFormat(points, shorten: false), color);
            return;
        }
        if (_sumLabelIndex < 0 || Clock.RealTime > _sumLabelEnd)
        {
            _smallGainSum = 0;
            _sumLabelIndex = TakeLabel();
        }
        _smallGainSum += points;
        _sumLabelEnd = Clock.RealTime + GUIIngameBase.SumSeconds;
        PlayLabel(_sumLabelIndex, _actionScoreLabels[_sumLabelIndex].Text.Set("+").Append(_smallGainSum), color, GUIIngameBase.SumClip);
    }

    /// <summary>Returns the index of the next floating label and advances to the one after it.</summary>
    private int TakeLabel()
    {
        var index = _actionScoreIndex;
        _actionScoreIndex = (index + 1) % _actionScoreLabels.Length;
        return index;
    }

    private void PlayLabel(int index, GuiText text, Color color, int clip)
    {
        var (label, animation, _) = _actionScoreLabels[index];
        label.SetCustomValue(color);
        // Hiding the label rewinds its animation.
        label.SetVisible(false);
        label.SetVisible(true);
        label.SetSingleValue(text);
        animation.SetSingleValue(clip);
    }

    private static GuiText Grouped(GuiText buffer, int number) => buffer.AppendFormat(number, startIdx: 0, shorten: false);

    private void InitScore()
    {
        _actionScoreLabels =
        [
            (Row.ActionPoints1, Row.ActionPointsAnim1, new()),
            (Row.ActionPoints2, Row.ActionPointsAnim2, new()),
            (Row.ActionPoints3, Row.ActionPointsAnim3, new()),
            (Row.ActionPoints4, Row.ActionPointsAnim4, new()),
        ];
        foreach (var floating in _actionScoreLabels)
            floating.Label.SetVisible(false);
        _distanceUnit = FormatUtil.FormatDistance(0).TrimStart('0');
        SetSoftCurrency(null, new(), showLabel: false);
        DistanceChanged(0);
        SetScoreMultiplier(0, _gameData.AbilityData.ScoreMultiplier);
        SetRankIcon();
        Listen(_scoreEvents.ScoreMultiplierChanged, SetScoreMultiplier);
        Listen(_scoreEvents.ActionScoreChanged, SetScore);
        Listen(_scoreEvents.SoftCurrencyChanged, SetSoftCurrency);
        Listen(_scoreEvents.DistanceChanged, DistanceChanged);
        Listen(_scoreEvents.FullScoreChanged, FullScoreChanged);
    }

    private void SetRankIcon()
    {
        var league = _gameData.GameMode.GetLeagueBalanceData();
        Row.ScoreRankIcon.SetVisible(league != null);
        Row.Objective1ValueNext.SetVisible(_gameData.GameMode is not GmEndlessEvent { MissingPromoteScore: null });
        if (league != null)
            Row.ScoreRankIcon.Set(_guiService.LoadSpriteAsset(league));
    }

    private void SetScore(ObjectiveValues? previous, ObjectiveValues values, ObjectiveKeys key)
    {
        if (_needActionScoreTexts && MathF.Abs(values.GetFullValue() - (previous?.GetFullValue() ?? 0)) >= MathUtils.Epsilon)
            OnActionScoreGained(values.Value - (previous?.Value ?? 0), values.ExtraValue - (previous?.ExtraValue ?? 0));
    }

    private void FullScoreChanged(float score)
    {
        if ((int)score != _fullScoreValue)
            Row.Score.SetSingleValue(Grouped(_scoreText, _fullScoreValue = (int)score));
    }

    private void DistanceChanged(int meters)
    {
        if (meters != oldDistance)
            Row.Distance.SetSingleValue(Grouped(_distanceText, oldDistance = meters).Append(_distanceUnit));
    }

    private void SetScoreMultiplier(float previous, float multiplier)
    {
        if (MathF.Abs(multiplier - previous) >= MathUtils.Epsilon)
            Row.ScoreMultiplier.Set($"x{multiplier.ToString("0.##", Device.Culture)}");
    }
}
