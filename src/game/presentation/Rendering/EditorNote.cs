using Stage;

namespace Talvo.Rendering;

/// <summary>Marks an object that explains something to those who build scenes.</summary>
public class EditorNote : Script;
