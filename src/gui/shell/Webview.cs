using Stage;

namespace Talvo.GUI;

/// <summary>Marks the place of an embedded web page in a view.</summary>
public class Webview : Script;
