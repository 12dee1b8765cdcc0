using Stage;

namespace Talvo.Cameras;

/// <summary>Turns what happens to the runner into moves of the virtual camera that it stands on.</summary>
public partial class CameraEventNode : Script;
