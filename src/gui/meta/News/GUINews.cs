/*
 * Shows the article that the controller puts into ShownHtml. A change of that field loads the page
 * into the web view together with the base address, and then signals through OnHtmlFinished. The
 * base address must therefore be set before the article.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Sounds;

namespace Talvo.GUI;

/// <summary>The news tab. The audio mixer's pause snapshot is active while it is open.</summary>
public class GUINews : GUITabScreen
{
    public DataModel<NewsFields> Fields = new();

    [Authored]
    internal HtmlView _webView = null!;

    public void OnHtmlChange(object? sender)
    {
        // Without an article the field is null; the view then keeps its content and nothing is
        // signalled.
        if (Fields.DataRow.ShownHtml.AsString() is not { Length: > 0 } html)
            return;
        _webView.Load(html, Fields.DataRow.BaseUrl.AsString());
        OnPageFinished();
    }

    public void OnPageFinished() => Fields.DataRow.OnHtmlFinished.Set();

    /// <summary>Converts a world position to pixels from the window's top left corner.</summary>
    public Vector2 ConvertWorldCoordsToScreenCoords(Vector3 position)
    {
        var pixel = ServiceLocator.Get<GUIManager>().GUICamera.WorldToScreen(position);
        // Flips the vertical axis: at a height of 1080, a Y of 1000 becomes 80.
        return new(pixel.X, Screen.Height - pixel.Y);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ServiceLocator.Find<SoundManager>()?.ApplyPause();
        Fields.DataRow.ShownHtml.OnChange.AddListener(OnHtmlChange);
        // Loads an article that was set before the listener was added.
        OnHtmlChange(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ServiceLocator.Find<SoundManager>()?.ApplyGui();
    }
}

public class NewsFields : DataRow
{
    public EventField OnPreviousClick = null!;
    public EventField OnNextClick = null!;
    public EventField OnClose = null!;
    public EventField OnHtmlFinished = null!;
    public DataField NoNews = null!;
    public DataField NewsCounter = null!;
    public DataField ShownHtml = null!;
    public DataField BaseUrl = null!;
}
