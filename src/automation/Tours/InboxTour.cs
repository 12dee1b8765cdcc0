/*
 * Visits the messages, news and puzzles tabs in turn and gives each the content to show, from
 * empty to full or the reverse. Letters are made on the client, the news is fetched and then cut
 * to length, and the puzzle loses its pieces one by one. ShowPopup serves the letters and the
 * puzzle: it takes the task of a popup that is already opening and returns when that task has
 * completed.
 */
using Korvat.Core;
using Korvat.Json;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Messaging;

namespace Talvo.Automation.Tours;

/// <summary>The inbox, the news and the puzzles.</summary>
internal sealed class InboxTour : ScreenTour
{
    private static MainNavigatorController Navigator => MainNavigatorController.GetInstance();
    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    protected override async Task Run()
    {
        await Inbox();
        await News();
        await Puzzles();
        await Navigator.OnAgency(this);
    }

    /// <summary>
    /// Builds a message from the same fields the server would send, already marked as read. The
    /// title's text id is the letter's id plus "_Title". Each item is attached with an amount of
    /// 1,250, and without items the attachments are an empty array.
    /// </summary>
    private static Message Letter(string textId, params CurrencyType[] items) =>
        new(
            Balance,
            new()
            {
                [ServerFields.STATUS] = Message.STATE_READED,
                [ServerFields.SENT_DATE] = $"{Clock.UtcNow:s}",
                [ServerFields.TITLE] = Localize($"{textId}_Title"),
                [ServerFields.MESSAGE] = Localize(textId),
                [ServerFields.ATTACHMENTS] = new JArray(items.Select(item => Server.Rules.ItemJson.Describe((uint)item, 1_250))),
            }
        );

    private async Task Inbox()
    {
        Message[] letters =
        [
            Letter("Letter_Welcome", CurrencyType.SoftCurrency),
            Letter(
                "Letter_LateDelivery",
                CurrencyType.HardCurrency,
                CurrencyType.SoftCurrency,
                CurrencyType.Material24Currency,
                CurrencyType.XPCurrency
            ),
            Letter("Letter_Referral"),
        ];
        await Navigator.OnMessages(this);
        // Valid once OnMessages has completed, because the cast needs the messages tab to be the
        // current one.
        var inbox = (MessagesController)Navigator.GuiTabChanger.ActualTab!;
        inbox.RefreshMessageScrollList([]);
        await Show<GUIMessages>("empty", ShortSettleSeconds);
        inbox.RefreshMessageScrollList([.. letters]);
        await Show<GUIMessages>("letters", ShortSettleSeconds);
        // Zip pairs by position, so the state names must stay in the order of the letters above.
        foreach (var (letter, state) in letters.Zip(["long", "four-items", "no-items"]))
            await ShowPopup<GUIMessagePopup>(Gui.ShowMessagePopup(letter), state, "OnOk");
    }

    private async Task News()
    {
        var news = ServiceLocator.Get<NewsService>();
        await news.GetNews();
        // Slicing to 3 throws if fewer articles were fetched. The largest count comes last because
        // the loop below pages on to the second and third article.
        foreach (var count in (int[])[0, 1, 3])
        {
            await GameActions.LeaveHub();
            await Navigator.ChangeNavigatorTab<NewsController>(new NewsModel(GameState.Me.News.Articles[..count], ForceWatch: false));
            await Show<GUINews>($"{count}-articles", ShortSettleSeconds);
        }
        foreach (var state in (string[])["second", "third"])
        {
            await Tap("OnNextClick");
            await Show<GUINews>(state, ShortSettleSeconds);
        }
        // The reset precedes the badge refresh, so the badges are worked out from the reset state.
        news.ResetLastChecked();
        Navigator.RefreshAllBadge();
    }

    private async Task Puzzles()
    {
        await Navigator.ChangeNavigatorTab<CollectionMaterialsController>(new CollectionMaterialsModel(GameState.Me));
        await Show<GUICollectionMaterials>("one", ShortSettleSeconds);
        await Tap("OnShow");
        await Show<GUICollectablePuzzle>("complete", ShortSettleSeconds);
        var puzzle = ((CollectablePuzzleController)Find<GUICollectablePuzzle>()!.Controller!).Model.puzzleData;
        await Tap("OnCloseClick");
        await Closed<GUICollectablePuzzle>();
        // Starts from a complete puzzle and takes away the last remaining piece in each pass, so
        // the index equals the number of pieces left. With 9 pieces the states run from "8-pieces"
        // down to "0-pieces".
        for (var count = puzzle.PiecesCollectedState.Count - 1; count >= 0; count--)
        {
            // The with expression makes a changed copy, which has to be stored back into the list.
            puzzle.PiecesCollectedState[count] = puzzle.PiecesCollectedState[count] with { collected = false };
            await ShowPopup<GUICollectablePuzzle>(Gui.ShowCollectablePuzzlePic(puzzle), $"{count}-pieces", "OnCloseClick");
        }

        // Every player owns every puzzle of the balance, so only a balance without puzzles leads here.
        var list = Find<GUICollectionMaterials>()!;
        // Changes the open view directly, which is why this comes last among the puzzles.
        list.CollectionMaterialDataList.Clear();
        list.Fields.DataRow.NoPuzzles.SetVisible(true);
        await Show<GUICollectionMaterials>("empty", ShortSettleSeconds);
    }

    private async Task ShowPopup<TView>(Task popup, string state, string closeButton)
        where TView : Korvat.GUIEngine.Components.GUIBase
    {
        await Show<TView>(state, ShortSettleSeconds);
        await Tap(closeButton);
        // The popup's task ends when it has closed, so the next one does not open on top of it.
        await Until(() => popup.IsCompleted);
    }
}
