using Korvat.GUIEngine;
using Stage;

namespace Talvo.Rendering;

/// <summary>Opens the address of a tapped link in the label on its object.</summary>
public class Hyperlinks : Script, IInputComponent
{
    public bool UseOnTap() => true;

    public void OnTap(Camera camera)
    {
        if (SceneObject.Get<TextLabel>()?.LinkAt(camera, Pointer.Position) is { } link)
            Application.OpenUrl(link.Trim('"'));
    }

    public void OnPush(Camera camera) { }
}
