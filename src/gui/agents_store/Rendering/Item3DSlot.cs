/*
 * Connects an Item3DAsyncField to a 3D view: SetModelAsync on the field raises OnDataChanged,
 * which this slot awaits while it loads the prefab once and hands over the model.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Data;

namespace Talvo.GUI;

/// <summary>A binding that creates a <see cref="GUIItem3D"/> for the first model in its field and passes every model on to it.</summary>
public class Item3DSlot : DatabindingBase<Item3DAsyncField>
{
    public bool NeedUserAmount;
    private GUIItem3D? _item3D;

    public async Task OnDataChangeAsync(Item3DModel? model)
    {
        // A null model leaves the agent that is already shown in place.
        if (model == null)
            return;

        if (_item3D == null)
        {
            var template = await ServiceLocator
                .Get<AssetManager>()
                .LoadAssetAsync<GUIItem3D>(GeneralAssetData.GetData().GUI_3DCharacterFull);
            // The slot can be destroyed during the load, and then has no transform to attach to.
            if (!this.Exists())
                return;

            // Two models can arrive during one load, so the second continuation reuses the view
            // that the first created.
            _item3D ??= Objects.Instantiate(template!, Transform);
            _item3D.Transform.LocalPosition = Vector3.Zero;
            _item3D.Transform.LocalScale = Vector3.One;
        }

        await _item3D.SetAsync(model);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        _field!.OnDataChanged.AddListener(OnDataChangeAsync);
    }

    protected override bool RemoveListeners()
    {
        _field?.OnDataChanged.RemoveListener(OnDataChangeAsync);
        return base.RemoveListeners();
    }
}
