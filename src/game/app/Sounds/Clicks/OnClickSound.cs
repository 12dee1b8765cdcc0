using Stage;

namespace Talvo.Sounds;

/// <summary>Assigns a sound group to the button on the same object.</summary>
public class OnClickSound : Script
{
    public bool playIfButtonDisabled = true;

    [Authored]
    internal GUISoundGroup _group;

    public GUISoundGroup Group => _group;
}
