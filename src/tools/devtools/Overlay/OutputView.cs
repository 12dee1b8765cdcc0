using System.Numerics;
using Korvat.UI;
using Stage;

namespace Talvo.DevTools;

/// <summary>The scrolling text of the console and the log viewer. It keeps the most recent lines, which any thread may write.</summary>
internal sealed class OutputView : Script
{
    public const float FontSize = 20;
    public const float Margin = 5;
    private const int MaxLines = 100;
    private const float StripShareOfWindow = 0.4f;

    private readonly Queue<string> _buffer = [];
    private UIScrollView _scrollRect = null!;
    private UIText _output = null!;
    private bool _needsScrollUpdate;

    /// <summary>Turns an object into a dark strip across the top of the canvas, and adds the view to it.</summary>
    /// <param name="bottom">The margin below the text.</param>
    /// <param name="right">The margin to the right of the text.</param>
    public static OutputView AddTo(SceneObject strip, float bottom = 0, float right = 0)
    {
        strip.Span(new(0, 1 - StripShareOfWindow), Vector2.One).AddFill(OverlayBuilder.Grey(0.12f, alpha: 0.92f));
        var scroll = strip.Child("Scroll").Inset(left: Margin, bottom + Margin, right + Margin, top: Margin);
        var viewport = scroll.Child("Viewport").Add<UIMask>().SceneObject;
        var content = viewport.Child("Content").Row(top: 0, height: 0);
        var view = scroll.Add<OutputView>();
        view._scrollRect = scroll.Add<UIScrollView>();
        view._scrollRect.Content = (RectTransform)content.Transform;
        view._scrollRect.Content.Pivot = Vector2.UnitY;
        view._output = content.Child("Output").AddText("", FontSize);
        (view._output.Label.Wraps, view._output.Label.Vertical) = (true, VerticalAlign.Top);
        return view;
    }

    public void WriteLine(string line)
    {
        lock (_buffer)
        {
            _buffer.Enqueue(line);
            if (_buffer.Count > MaxLines)
                _buffer.Dequeue();
            _needsScrollUpdate = true;
        }
    }

    public void Clear()
    {
        lock (_buffer)
        {
            _buffer.Clear();
            _needsScrollUpdate = true;
        }
    }

    /// <summary>
    /// Shows new lines and scrolls to them. The height is fitted in every call, because the window's width decides the wrapping.
    /// </summary>
    public void Refresh()
    {
        lock (_buffer)
        {
            if (_needsScrollUpdate)
                (_output.Text, _scrollRect.NormalizedPosition) = (string.Join('\n', _buffer), 1);
            _needsScrollUpdate = false;
        }
        _scrollRect.Content.SizeDelta = new(0, _output.Label.PreferredHeight);
    }
}
