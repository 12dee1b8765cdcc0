using System.Globalization;
using System.Numerics;
using Stage;

namespace Talvo.Desktop.Playing;

/// <summary>
/// What a player does in a scripted run, a line each: seconds since the start, then the deed.
/// <code>
/// # The first line says what the scene shows.
/// scene Street              the packed scene to begin with, if not "Boot"
/// size 540 960              the window; this is the default
/// start 2025-03-04          the day on which it is played; this is the default
/// 0.5  swipe left           also right, up, down: from the middle of the window, in 0.1 s
/// 1    tap 270 900          at a place of the window, from the top left
/// 1.5  drag 270 700 270 300 0.4      from there to there, in that many seconds
/// 2    key Space            pressed for a moment
/// 2    text Rowan           typed in
/// 3    focus off            the window loses the keys; "focus on" gives them back
/// 3    autoplay on          an automatic player steers through the runs, until "autoplay off"
/// 3    server off           the server stops, until "server on"
/// 3.5  until 100 m          the script's time stands until a shown text holds these words
/// 4    picture street       saves the window as street.png
/// 5    pictures run 0.5 10  ten of them, half a second apart: run-01.png …
/// 10   end
/// </code>
/// </summary>
internal sealed class PlayScript
{
    public const float Step = 1 / 60f;
    private const float Moment = 0.05f;
    private const float SwipeTime = 0.1f;

    private readonly List<Drag> _drags = [];
    private readonly List<(float From, KeyCode Key)> _keys = [];
    private readonly List<(float At, string Text)> _texts = [];
    private readonly List<(int Frame, Switch Switch, bool IsOn)> _switches = [(0, Switch.Focus, true), (0, Switch.Server, true)];
    private readonly Dictionary<int, string> _awaited = [];
    private readonly List<(int Frame, string Name)> _pictures = [];

    private readonly record struct Drag(float Start, float Length, Vector2 From, Vector2 To);

    public string? Scene { get; private set; }
    public DateTime Start { get; private set; } = new(2025, 3, 4, 12, 0, 0, DateTimeKind.Utc);
    public int Width { get; private set; } = 540;
    public int Height { get; private set; } = 960;
    public int LastFrame { get; private set; }

    /// <exception cref="FormatException">A line is not understood; the message names file and line.</exception>
    public static PlayScript Read(string file)
    {
        var script = new PlayScript();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            try
            {
                script.Add(words);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                throw new FormatException($"{file}:{number}: '{line.Trim()}' is no deed of a player.", fault);
            }
        }
        if (script.LastFrame == 0)
            throw new FormatException($"{file}: the script has no line 'SECONDS end'.");
        return script;
    }

    public IEnumerable<string> PicturesAfter(int frame) =>
        _pictures.Where(picture => picture.Frame == frame).Select(picture => picture.Name);

    public string? TextAwaitedAfter(int frame) => _awaited.GetValueOrDefault(frame);

    public bool IsOn(Switch what, int frame) => _switches.FindLast(change => change.Switch == what && change.Frame <= frame).IsOn;

    /// <summary>What the devices report in that frame.</summary>
    public InputFrame At(int frame)
    {
        var (from, to) = ((frame - 1) * Step, frame * Step);
        var drag = _drags.LastOrDefault(drag => drag.Start <= to);
        var isDown = drag.Length > 0 && to < drag.Start + drag.Length;
        var pointer = Vector2.Lerp(drag.From, drag.To, drag.Length > 0 ? Math.Clamp((to - drag.Start) / (drag.Length - Step), 0, 1) : 1);
        var typed = string.Concat(_texts.Where(text => text.At > from && text.At <= to).Select(text => text.Text));
        return new InputFrame(
            Width,
            Height,
            96,
            IsOn(Switch.Focus, frame),
            pointer,
            isDown,
            false,
            0,
            [.. _keys.Where(key => key.From <= to && to < key.From + Moment).Select(key => key.Key)],
            typed,
            []
        );
    }

    private void Add(string[] words)
    {
        switch (words[0])
        {
            case "scene":
                Scene = words[1];
                return;
            case "size":
                (Width, Height) = (int.Parse(words[1]), int.Parse(words[2]));
                return;
            case "start":
                Start = DateTime.Parse(
                    words[1],
                    CultureInfo.InvariantCulture,
                    DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal
                );
                return;
        }
        var at = Number(words[0]);
        switch (words[1])
        {
            case "swipe":
                var middle = new Vector2(Width, Height) / 2;
                _drags.Add(new(at, SwipeTime, middle, middle + Direction(words[2]) * Width * 0.4f));
                break;
            case "tap":
                _drags.Add(new(at, Moment, Place(words, 2), Place(words, 2)));
                break;
            case "drag":
                _drags.Add(new(at, Number(words[6]), Place(words, 2), Place(words, 4)));
                break;
            case "key":
                _keys.Add((at, Enum.Parse<KeyCode>(words[2])));
                break;
            case "text":
                _texts.Add((at, string.Join(' ', words[2..])));
                break;
            case "focus" or "autoplay" or "server" when words[2] is "on" or "off":
                _switches.Add((FrameAt(at), Enum.Parse<Switch>(words[1], ignoreCase: true), words[2] == "on"));
                break;
            case "until":
                _awaited.Add(FrameAt(at), string.Join(' ', words[2..]));
                break;
            case "picture":
                _pictures.Add((FrameAt(at), words[2]));
                break;
            case "pictures":
                for (var i = 0; i < int.Parse(words[4]); i++)
                    _pictures.Add((FrameAt(at + i * Number(words[3])), $"{words[2]}-{i + 1:00}"));
                break;
            case "end":
                LastFrame = FrameAt(at);
                break;
            default:
                throw new FormatException($"Unknown deed '{words[1]}'.");
        }
    }

    /// <summary>Scripts count pixels from the top left, as one reads them off a picture; devices from the bottom left.</summary>
    private Vector2 Place(string[] words, int at) => new(Number(words[at]), Height - Number(words[at + 1]));

    private static Vector2 Direction(string word) =>
        word switch
        {
            "left" => -Vector2.UnitX,
            "right" => Vector2.UnitX,
            "up" => Vector2.UnitY,
            "down" => -Vector2.UnitY,
            _ => throw new FormatException($"Unknown direction '{word}'."),
        };

    private static int FrameAt(float seconds) => (int)MathF.Round(seconds / Step);

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}

/// <summary>What a script turns on and off.</summary>
internal enum Switch
{
    Focus,
    Autoplay,
    Server,
}
