using Korvat.Core;

namespace Korvat.Localization;

/// <summary>Gives the texts that the player sees, as far as the framework's core makes some.</summary>
public interface ILocalizationService : IService
{
    /// <summary>The text of this id in the player's language, empty when there is none.</summary>
    string Localize(string textId);
}
