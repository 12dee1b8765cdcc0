using Korvat.GUIEngine;
using Stage;

namespace Talvo.Bosses;

/// <summary>The HUD's timer of an active pigeon.</summary>
public class PigeonProgress : Script
{
    public TextLabel? progress;

    private readonly GuiText _progressText = new();

    public uint ProgressInSecs
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            progress?.SetCharacters(_progressText.Append((long)value, startIdx: 0).GetBuffer());
        }
    }
}
