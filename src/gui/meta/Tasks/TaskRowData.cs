using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>Base class of the rows that show a daily task or an achievement.</summary>
public abstract class TaskRowData : DataRow
{
    public DataField Status = null!;
    public DataField Title = null!;
    public DataField Description = null!;
    public DataField Progress = null!;
    public DataField ProgressText = null!;
    public DataField Sprite = null!;
    public DataField Reward = null!;
    public EventField OnClaim = null!;
    public EventField OnGoThere = null!;

    /// <summary>Returns the list's entry template for the task's state, or the first one if the list has none for it.</summary>
    public static int TemplateOf(TrackedTask task, GUIContainer list) => task.State < list.EntryTemplates.Count ? task.State : 0;

    /// <summary>Shows the button for the task's state; a claimed task has none.</summary>
    public void InitButtons(TrackedTask task, Func<object, Task> onClaim, Func<object, Task> onGoThere)
    {
        OnClaim.SetOnClickTask(onClaim);
        OnClaim.SetVisible(task.State == TrackedTask.STATE_UNLOCKED);
        OnGoThere.SetOnClickTask(onGoThere);
        OnGoThere.SetVisible(task.State == TrackedTask.STATE_LOCKED);
    }

    /// <summary>Fills the title, the progress text and the icon.</summary>
    protected void InitObjective(
        TaskData task,
        float progress,
        BalanceService balanceService,
        LocalizationService localizationService,
        GUIService guiService
    )
    {
        Title.Set(localizationService.GetLocalizationName(task.Objective));
        ProgressText.Set($"{Format(Math.Clamp((long)progress, 0, task.ObjectiveValue))} / {Format(task.ObjectiveValue)}");
        if (balanceService.Objectives[task.Objective] is { } objective)
            Sprite.Set(guiService.LoadSpriteAsset(objective));
    }

    private static string Format(long amount) => FormatUtil.FormatNumber(amount, shorten: false);
}
