using Stage;

namespace Talvo.GUI;

/// <summary>Shares a text. The desktop has no share sheet, so this opens a draft in the player's mail program.</summary>
public static class ShareSheet
{
    /// <param name="file">A mail link cannot carry an attachment, so the draft names the file's path instead.</param>
    public static void Share(string subject, string text, string? file = null)
    {
        var body = file == null ? text : $"{text}\r\n\r\n{file}";
        Application.OpenUrl($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
    }
}
