using Stage;
using Talvo.Cameras;

namespace Talvo.Track;

/// <summary>Raises a camera event when the runner enters it.</summary>
public class CameraEventTrigger : Script
{
    public CameraEventNode.ECharacterAction CharacterActionEvent;
}
