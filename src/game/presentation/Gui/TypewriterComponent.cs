using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;

namespace Talvo.Rendering;

/// <summary>Reveals a label's text as a clip animates <see cref="visibility"/>, and moves an optional cursor along.</summary>
public class TypewriterComponent : Script, IUpdatable
{
    public TextLabel? textMesh;

    /// <summary>The revealed fraction, from 0 to 1.</summary>
    public float visibility;
    public Transform? cursor;

    /// <summary>Set it if the cursor is a child of the label.</summary>
    public bool localSpaceCursor;
    private TypewriterText? _typewiter;

    public void Tick(float dt)
    {
        if (_typewiter?.SetVisibilityRate(visibility) == true)
            ShowText();
    }

    protected override void OnEnabled() => Capture();

    protected override void OnStart() => Capture();

    protected override void OnFrame() => Tick(Clock.Delta);

    private void Capture()
    {
        if (textMesh == null)
        {
            Enabled = false;
            return;
        }
        // The label may still show the previous capture, whose tags must not be wrapped again.
        if (textMesh.Text != _typewiter?.ToString())
            _typewiter = textMesh.Text;
        _typewiter.SetVisibilityRate(0);
        ShowText();
    }

    private void ShowText()
    {
        textMesh!.SetCharacters(_typewiter!.GetBuffer());
        if (cursor == null || textMesh.CharacterCount == 0)
            return;
        var next = _typewiter.GetVisibleCharacterCount();
        var corner =
            next < textMesh.CharacterCount
                ? textMesh.GetCharacter(next).BottomLeft
                : textMesh.GetCharacter(textMesh.CharacterCount - 1).BottomRight;
        if (localSpaceCursor)
            cursor.LocalPosition = new(corner, 0);
        else
            cursor.Position = textMesh.Transform.Position + new Vector3(corner, 0);
    }
}
