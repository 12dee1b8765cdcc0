using System.Numerics;
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;

namespace Talvo.GUI;

/// <summary>Rolls its content upwards through its collider's rectangle, in a loop. The player can also drag it.</summary>
public class CreditsText : GUIScrollableComponent
{
    /// <summary>The distance below the window at which the content starts again.</summary>
    private const float LoopGap = 50;

    /// <summary>The scroll speed in GUI units per second.</summary>
    public float scrollSpeed;

    /// <summary>The delay in seconds before automatic scrolling starts; 0 turns it off.</summary>
    public float scrollStartDelay;

    /// <summary>The content. Its children are the blocks of the credits, anchored to its top.</summary>
    [Authored]
    internal RectTransform _scrollableObject = null!;
    private bool _startScroll;

    public override void SetScrollablePosition(Vector3 position) => _scrollableObject.LocalPosition = position;

    public override void Tick(float dt)
    {
        base.Tick(dt);
        // The mask is in world space, and the sheet moves while it opens and widens with the window.
        maskArea.Width = RectTransform.Rect.Width;
        UpdateMask(rescanForMaskables: false);
        if (!_startScroll || IsScrolling)
            return;
        // ScrollTo would cancel inertial scrolling and mouse wheel scrolling.
        var y = GetScrollablePosition().Y + scrollSpeed * dt;
        SetScrollablePosition(new(0, y < maxContainerPos ? y : minContainerPos, 0));
    }

    public async Task ScrollWait()
    {
        if (scrollStartDelay <= 0)
            return;
        await Wait.RealSeconds(scrollStartDelay);
        _startScroll = true;
    }

    protected override void OnStart()
    {
        var blocks = _scrollableObject.Children.OfType<RectTransform>().Where(block => block.SceneObject.IsActive);
        var height = blocks.Sum(block => block.Rect.Height);
        var top = (SceneObject.Get<BoxCollider2D>()!.Size.Y - height) / 2;
        _scrollableTransform = _scrollableObject;
        _scrollableObject.SetSize(new(_scrollableObject.Rect.Width, height));
        SetScrollablePosition(new(0, top, 0));
        maxContainerPos = height + top;
        minContainerPos = -LoopGap - maxContainerPos;
        base.OnStart();
        TaskRunner.Run(ScrollWait());
    }
}
