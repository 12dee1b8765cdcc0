using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Data;
using Talvo.Definitions;
using CurrencyRow = Talvo.Balance.Data.CurrencyData;

namespace Talvo.GUI;

/// <content>Sprites, templates, text styles and render layers for the screens.</content>
public partial class GUIService
{
    public static readonly int LayerStore3D = Layers.Number("Store3D");
    public static readonly int LayerGUI3D = Layers.Number("GUI3D");

    private Sprite _baseSprite = null!;
    private FontTemplates? _fontTemplates;

    /// <summary>The items' large images and models, which no view template references.</summary>
    private static IEnumerable<AssetData?> LargeItemAssets =>
        (
            (DataBaseType[])
                [
                    DataBaseType.SpecialOffer,
                    DataBaseType.Bundles,
                    DataBaseType.MysteryBoxes,
                    DataBaseType.CollectionMaterial,
                    DataBaseType.Characters,
                ]
        )
            .SelectMany(AssetDataBase.All<ItemData>)
            .SelectMany(item => (AssetData?[])[item.SpriteData, (item as Data.MysteryBoxData)?.Prefab]);

    /// <summary>Returns the item's icon, or a white sprite if it has none.</summary>
    public Sprite LoadSpriteAsset(BalanceData? data) => (data == null ? null : LoadSpriteAsset(FindAssetData(data))) ?? _baseSprite;

    /// <inheritdoc cref="LoadSpriteAsset(BalanceData?)"/>
    public Sprite LoadSpriteAsset(uint id) => LoadSpriteAsset(_balanceService.GetBalanceData(id));

    public Sprite? LoadSpriteAsset(ItemData? itemData) => LoadSprite(itemData?.SpriteData);

    public Sprite? LoadSprite(AssetData? asset) => _assetManager.LoadAsset<Sprite>(asset);

    /// <summary>Instantiates a template below the parent, unless the instance exists already.</summary>
    public void LoadAsset(AssetData? asset, ref SceneObject? instance, Transform parent)
    {
        if (instance.Exists() || _assetManager.LoadAsset<SceneObject>(asset) is not { } template)
            return;

        instance = Objects.Instantiate(template, parent);
        instance.Transform.LocalPosition = Vector3.Zero;
        instance.Transform.LocalScale = Vector3.One;
    }

    /// <inheritdoc cref="LoadAsset(AssetData?, ref SceneObject?, Transform)"/>
    public void LoadAsset<T>(AssetData? asset, ref T? instance, Transform parent)
        where T : Component
    {
        if (instance.Exists())
            return;

        SceneObject? created = null;
        LoadAsset(asset, ref created, parent);
        instance = created?.Get<T>();
    }

    /// <inheritdoc cref="LoadAsset(AssetData?, ref SceneObject?, Transform)"/>
    public void LoadAnimation(AssetData? asset, ref ClipPlayer? animation, Transform parent) => LoadAsset(asset, ref animation, parent);

    /// <summary>Returns the first object, active or not, that is bound to the field; null if there is none.</summary>
    public Transform? GetDatabindingObject(SceneObject root, DataField field)
    {
        List<IDataBinding> bindings = [];
        root.GetAllInChildren(bindings, includeInactive: true);
        return (bindings.Find(binding => binding.GetField() == field) as Component)?.Transform;
    }

    public void ChangeToLayer(Transform root, int layer)
    {
        root.SceneObject.Layer = layer;
        foreach (var child in root.Children)
            ChangeToLayer(child, layer);
    }

    public int GetLayer(DisplayLayer layer) => layer == DisplayLayer.Store ? LayerStore3D : LayerGUI3D;

    /// <summary>Returns null if no style has that type.</summary>
    public TemplateLabelData? GetTemplateLabelData(TemplateLabelData.Type type) =>
        _fontTemplates?.TemplateLabels.Find(style => style.TemplateType == type);

    private static UniqueItemData? FindAssetData(BalanceData data)
    {
        var assets = AssetDataBase.Instance;
        var catalog = data switch
        {
            CurrencyRow currency when currency.IsPlayerIcon() => DataBaseType.PlayerIconCurrencies,
            CurrencyRow currency when currency.IsPlayerNameTag() => DataBaseType.PlayerNametagCurrencies,
            _ => assets.GetDataBaseType((GameDataKind)data.Kind),
        };
        return catalog switch
        {
            DataBaseType.MAX => assets.GetItemAssetData(data.ID),

            // The leagues of all events share their emblems.
            DataBaseType.EndlessLeague => assets.GetItemAssetData(
                catalog,
                BalanceUtils.GetID(data.Kind, subKind: 0, data.Type, data.SubID)
            ),
            _ => assets.GetItemAssetData(catalog, data.ID),
        };
    }
}

/// <summary>Where a 3D item is shown in the GUI.</summary>
public enum DisplayLayer
{
    None,
    GUI,
    Store,
}
