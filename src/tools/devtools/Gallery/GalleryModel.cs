using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Stage;
using Talvo.Data;

namespace Talvo.DevTools.Gallery;

/// <summary>The gallery's sample data, and the values of its controls.</summary>
public sealed class GalleryModel : IGUIModel
{
    public bool IsMusicOn { get; set; } = true;
    public bool IsTicked { get; set; }

    public static string Localize(string id) => ServiceLocator.Get<LocalizationService>().Localize(id);

    /// <summary>Cycles through the icons of the currencies.</summary>
    public static Sprite? ItemIcon(int index) => IconOf(AssetDataBase.All<CurrencyData>(DataBaseType.Currencies), index);

    /// <summary>Cycles through the portraits of the agents.</summary>
    public static Sprite? Portrait(int index) => IconOf(AssetDataBase.All<CharacterData>(DataBaseType.Characters), index);

    private static Sprite? IconOf(IReadOnlyList<ItemData> items, int index) =>
        ServiceLocator.Get<AssetManager>().LoadAsset<Sprite>(items[index % items.Count].SpriteData);
}
