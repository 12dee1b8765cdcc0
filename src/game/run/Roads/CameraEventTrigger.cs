using Stage;
using Talvo.Cameras;

namespace Talvo.Track;

/// <summary>Moves the camera when the runner comes through.</summary>
public class CameraEventTrigger : Script
{
    public CameraEventNode.ECharacterAction CharacterActionEvent;
}
