using Stage;

namespace Talvo.Rendering;

/// <summary>Marks an object as a note for scene authors.</summary>
public class EditorNote : Script;
