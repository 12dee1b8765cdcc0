using System.Numerics;
using Korvat.Core;
using Korvat.UI;
using Stage;
using static Talvo.DevTools.OverlayBuilder;

namespace Talvo.DevTools;

/// <summary>
/// A column of the developer menu, with the entries and values that its group had when it was built. A sub-group opens as the next column,
/// and a click on the header closes a column with all those to its right.
/// </summary>
public sealed partial class CommandPanel : UIElement
{
    private const float Width = 200;
    private const float HeaderHeight = 60;
    private const float HeaderMargin = 5;
    private const float BackIconWidth = 30;
    private const float HeaderSpacing = 8;

    private CommandPanel? _child;

    public CommandGroup Group { get; private set; } = null!;

    /// <summary>The column to the left.</summary>
    public CommandPanel? Parent { get; private set; }
    public bool IsRoot => Parent == null;
    public Dispatch<CommandPanel> Closed { get; } = new();

    /// <summary>Creates a hidden column. The caller places it on a canvas.</summary>
    public static CommandPanel Construct(CommandGroup group, CommandPanel? parent)
    {
        var panel = new SceneObject(group.Name, isLayout: true).Add<CommandPanel>();
        (panel.Group, panel.Parent) = (group, parent);
        panel.Setup();
        return panel;
    }

    public void Open() => SceneObject.IsActive = true;

    /// <summary>Does nothing if the column is closed.</summary>
    public void Close()
    {
        if (!SceneObject.IsActive)
            return;
        _child?.Close();
        SceneObject.IsActive = false;
        Closed.Raise(this);
    }

    public void OpenGroup(CommandGroup group)
    {
        _child?.Close();
        _child = Construct(group, this);
        _child.Transform.SetParent(Transform.Parent, keepWorldPose: false);
        _child.Closed.AddListener(this, OnChildClosed);
        _child.Open();
    }

    private void OnChildClosed(CommandPanel child)
    {
        Objects.Destroy(child.SceneObject);
        _child = null;
    }

    private void Setup()
    {
        var left = Parent?.RectTransform.OffsetMax.X ?? 0;
        SceneObject.Span(Vector2.Zero, Vector2.UnitY, new(left, 0), new(left + Width, 0)).AddFill(Grey(0.7f));
        AddHeader();
        _content = SceneObject.Child("content").Inset(top: HeaderHeight + HeaderSpacing);
        AddSubGroups();
        AddCommands();
        AddProperties();
        SceneObject.Child("edge").Inset(left: Width - Gap).AddFill(Grey(0.3f));
        SceneObject.IsActive = false;
    }

    private void AddHeader()
    {
        const float backIconRight = HeaderMargin + BackIconWidth;
        var header = SceneObject.Child("header").Row(top: 0, HeaderHeight);
        header.AddButton(header.AddFill(Grey(0.4f)), Close);
        header.Child("back").Inset(left: HeaderMargin, right: Width - backIconRight).AddImage(OverlayResources.Back);
        var title = header.Child(IsRoot ? "logo" : "label").Inset(left: backIconRight, bottom: HeaderMargin, top: HeaderMargin);
        if (IsRoot)
            title.AddImage(OverlayResources.Banner);
        else
            title.AddText("Back", size: 24, HorizontalAlign.Center);
    }
}
