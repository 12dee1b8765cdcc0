/*
 * Turns an objective into localized text by filling a template with its value and the names it
 * refers to, and keeps the result on the objective itself.
 */
using Korvat.Core;
using Korvat.Localization;
using Korvat.Util;

namespace Talvo.Objectives;

public static class ObjectiveExtensions
{
    /// <summary>
    /// Returns the localized objective text. It is cached per objective and language, so the first call decides whether it names the
    /// environment.
    /// </summary>
    public static string GetDescription(this Objective? objective, bool needEnvironment)
    {
        if (objective is null)
            return "";
        var texts = ServiceLocator.Get<LocalizationService>();
        // The cache holds while the service still exposes the same Texts instance; an empty
        // description does not count as cached and is built again.
        if (objective.Description.Length > 0 && ReferenceEquals(objective.DescriptionTexts, texts.Texts))
            return objective.Description;
        objective.DescriptionTexts = texts.Texts;
        objective.Description = FormatUtil.FormatText(
            texts.GetLocalizationDescription(objective.ID),
            objective.Value,
            NameOf(objective.BossReference)
        );
        if (objective.PowerupReference != 0)
            objective.Description += $" with {NameOf(objective.PowerupReference)}";
        if (objective.EnvironmentReference != 0 && needEnvironment)
            objective.Description += $" in {NameOf(objective.EnvironmentReference)}";
        return objective.Description;

        // Id 0 means no reference, so the boss argument becomes an empty string without a lookup.
        string NameOf(uint id) => id == 0 ? "" : texts.GetLocalizationName(id);
    }
}
