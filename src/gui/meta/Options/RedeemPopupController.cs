using Korvat.Core;
using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record RedeemPopupModel : IGUIModel;

/// <summary>The popup in which the player enters a gift or invite code. It closes after one attempt.</summary>
public class RedeemPopupController(RedeemPopupModel model) : GUIBaseScreenController<RedeemPopupModel, GUIRedeemPopup>(model)
{
    private readonly DeepLinkService _deepLinkService = ServiceLocator.Get<DeepLinkService>();

    private DataField Code => _gui.RedeemData.DataRow.Code;

    public override Task OnClose(object? sender) => Respond(true);

    /// <summary>Redeems the entered code. The service shows the reward or the server's error.</summary>
    public async Task OnRedeem(object sender)
    {
        await _deepLinkService.GetDeepLinkTarget(Code.AsString());
        await OnClose(sender);
    }

    protected override void InitializeEx()
    {
        _gui.RedeemMethods.DataRow.OnClose.SetOnClickTask(OnClose);
        _gui.RedeemMethods.DataRow.OnRedeem.SetOnClickTask(OnRedeem);
        Code.Set("");
    }
}
