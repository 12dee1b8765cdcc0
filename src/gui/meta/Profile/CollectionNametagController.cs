using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CollectionNametagModel(UserData UserData) : IGUIModel;

/// <summary>The page on which the player chooses a name tag.</summary>
public class CollectionNametagController(CollectionNametagModel model)
    : CollectionControllerBase<CollectionNametagModel, GUICollectionNametag>(model, model.UserData)
{
    public uint CurrentNametagId => CurrentId;

    public override async Task CloseAsync()
    {
        await Model.UserData.Settings.SetSelectedNameTag(CurrentNametagId);
        await base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnBack.SetOnClickTask(OnClose);
        _gui.CollectionNametagDataList.Clear();
        FillList(item => item.IsPlayerNameTag(), CreateNametag, Model.UserData.Settings.SelectedNameTag);
        _gui.Container.UpdateMask();
    }

    private void CreateNametag(CurrencyData nametag, bool owned) => InitRow(_gui.CollectionNametagDataList.Append(), nametag, owned);
}
