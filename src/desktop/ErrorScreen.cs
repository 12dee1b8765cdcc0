using System.Numerics;
using Raylib_cs;

namespace Talvo.Desktop;

/// <summary>Tells the player why the game cannot go on. It draws with Raylib alone, because the engine may have failed to start.</summary>
internal sealed class ErrorScreen(GameWindow window, string title, string message, string footnote) : IDisposable
{
    private const int AtlasFontSize = 56;

    /// <summary>Sizes are given for a window of this size and scaled to fit the real one.</summary>
    private static readonly Vector2 LayoutSize = new(540, 960);
    private static readonly Rectangle Button = new(150, 800, 240, 72);
    private static readonly Color Background = new(11, 20, 48);
    private static readonly Color Accent = new(255, 196, 46);
    private static readonly Color Muted = new(150, 165, 200);

    private readonly Font _font = LoadFont($"{title}{message}{footnote}Quit!");

    private static Camera2D View
    {
        get
        {
            var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            return new(size / 2, LayoutSize / 2, rotation: 0, zoom: Math.Min(size.X / LayoutSize.X, size.Y / LayoutSize.Y));
        }
    }

    private static bool IsDismissed =>
        Raylib.IsKeyPressed(KeyboardKey.Enter)
        || Raylib.IsKeyPressed(KeyboardKey.Escape)
        || Raylib.IsMouseButtonPressed(MouseButton.Left)
            && Raylib.CheckCollisionPointRec(Raylib.GetScreenToWorld2D(Raylib.GetMousePosition(), View), Button);

    /// <summary>Returns when the player quits or the problem is over.</summary>
    public void Show(Func<bool> isOver)
    {
        // The player may have closed the window before seeing this message.
        window.IsClosing = false;
        do
        {
            Draw();
            window.Present();
        } while (!window.IsClosing && !IsDismissed && !isOver());
    }

    public void SaveScreenshot(string file)
    {
        // A pending resize takes effect with the next presented frame.
        window.Present();
        Draw();
        window.SaveScreenshot(file);
    }

    public void Dispose() => Raylib.UnloadFont(_font);

    private static Font LoadFont(string text)
    {
        int[] codepoints = [.. text.EnumerateRunes().Select(rune => rune.Value).Where(code => code >= ' ').Distinct()];
        var file = Path.Combine(AppContext.BaseDirectory, "packed", "error-screen.ttf");
        // Raylib cannot open a path with letters beyond ASCII on Windows. Without data it uses its built-in font.
        var data = File.Exists(file) ? File.ReadAllBytes(file) : [];
        var font = Raylib.LoadFontFromMemory(".ttf", data, AtlasFontSize, codepoints, codepoints.Length);
        Raylib.GenTextureMipmaps(ref font.Texture);
        Raylib.SetTextureFilter(font.Texture, TextureFilter.Trilinear);
        return font;
    }

    /// <summary>Undoes the state that the game's renderer may have left behind.</summary>
    private static void ResetGlState()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private void Draw()
    {
        ResetGlState();
        Raylib.ClearBackground(Background);
        Raylib.BeginMode2D(View);
        var icon = new Vector2(LayoutSize.X / 2, 130);
        Raylib.DrawCircleSector(icon, radius: 44, 0, 360, segments: 64, Accent);
        DrawCentered("!", icon.Y - 34, size: 68, Background);
        var top = DrawParagraphs(title, top: 205, size: 38, Color.White);
        top = DrawParagraphs(message, top + 28, size: 24, Color.White);
        DrawParagraphs(footnote, top + 28, size: 19, Muted);
        Raylib.DrawRectangleRounded(Button, roundness: 0.4f, segments: 16, Accent);
        DrawCentered("Quit", Button.Y + 19, size: 34, Background);
        Raylib.EndMode2D();
    }

    /// <summary>Returns the y coordinate below the last line.</summary>
    private float DrawParagraphs(string text, float top, float size, Color color)
    {
        foreach (var line in text.Split('\n').SelectMany(paragraph => Wrap(paragraph, size)))
        {
            DrawCentered(line, top, size, color);
            top += size * (line == "" ? 0.7f : 1.2f);
        }
        return top;
    }

    /// <summary>Breaks lines after a space or a path separator where possible.</summary>
    private IEnumerable<string> Wrap(string text, float size)
    {
        const float maxWidth = 470;
        while (WidthOf(text, size) > maxWidth)
        {
            var fitting = Enumerable.Range(1, text.Length).TakeWhile(length => WidthOf(text[..length], size) <= maxWidth).Last();
            var end = text.LastIndexOfAny([' ', '/', '\\'], fitting - 1) is > 0 and var separator ? separator + 1 : fitting;
            yield return text[..end].TrimEnd();
            text = text[end..];
        }
        yield return text;
    }

    private void DrawCentered(string line, float top, float size, Color color) =>
        Raylib.DrawTextEx(_font, line, new((LayoutSize.X - WidthOf(line, size)) / 2, top), size, spacing: 0, color);

    private float WidthOf(string line, float size) => Raylib.MeasureTextEx(_font, line, size, spacing: 0).X;
}
