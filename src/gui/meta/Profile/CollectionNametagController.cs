using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CollectionNametagModel(UserData UserData) : IGUIModel;

/// <summary>The page on which the player chooses a name tag.</summary>
public class CollectionNametagController(CollectionNametagModel model)
    : CollectionControllerBase<CollectionNametagModel, GUICollectionNametag>(model, model.UserData)
{
    public uint CurrentNametagId => CurrentId;

    /// <summary>Does not wait for the server, because a tab change blocks the input that a connection error needs.</summary>
    public override Task CloseAsync()
    {
        TaskRunner.Run(Model.UserData.Settings.SetSelectedNameTag(CurrentNametagId), MainThread.Scheduler);
        return base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnBack.SetOnClickTask(OnClose);
        _gui.CollectionNametagDataList.Clear();
        FillList(item => item.IsPlayerNameTag(), CreateNametag, Model.UserData.Settings.SelectedNameTag, _gui.Fields.DataRow.Hint);
        _gui.Container.UpdateMask();
    }

    private void CreateNametag(CurrencyData nametag, bool owned) => InitRow(_gui.CollectionNametagDataList.Append(), nametag, owned);
}
