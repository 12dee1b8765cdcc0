/*
 * Listens for a change of the selected character variant and applies the modifiers that carry its
 * id. The subscription lasts from OnAwake to OnDestroyed.
 */
using Stage;
using Talvo.Events;

namespace Talvo.Character;

/// <summary>Applies the modifiers of the selected variant to the agent's model.</summary>
public class SkinModifier : Script
{
    [Authored]
    public List<IModifier> Modifiers = [];

    private UserEvents _userEvents = null!;

    protected override void OnAwake()
    {
        _userEvents = EventLocator.Find<UserEvents>();
        _userEvents.SelectedCharacterVariantChanged.AddListener(OnVariantChanged);
    }

    protected override void OnDestroyed() => _userEvents.SelectedCharacterVariantChanged.RemoveListener(OnVariantChanged);

    private void OnVariantChanged(uint collectionId)
    {
        // Several modifiers may share an id and are applied in list order. An id without a match
        // changes nothing, and modifiers applied earlier are not undone.
        foreach (var modifier in Modifiers)
            if (modifier.GetCollectionID() == collectionId)
                modifier.Apply();
    }
}
