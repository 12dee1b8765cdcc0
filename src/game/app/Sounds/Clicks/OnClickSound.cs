using Stage;

namespace Talvo.Sounds;

/// <summary>Gives the button on the same object a sound of its own.</summary>
public class OnClickSound : Script
{
    public bool playIfButtonDisabled = true;

    [Authored]
    internal GUISoundGroup _group;

    public GUISoundGroup Group => _group;
}
