namespace Talvo.Automation;

/// <summary>What a play script needs of the window that it is played in.</summary>
public interface IScriptWindow
{
    void Resize(int width, int height);

    /// <summary>Saves the frame that was just rendered as a PNG file.</summary>
    void SaveScreenshot(string file);
}
