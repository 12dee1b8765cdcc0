/*
 * Packs a single agent, Rennik1, of the normal class.
 */
using Talvo.Art.Screen;
using Talvo.Content.Agents;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CharacterCatalog : ItemCatalog<CharacterDataBase, CharacterData, CharacterSkinType>
{
    protected override CharacterData[] Entries => [Agent(CharacterSkinType.Rennik1, CharacterClassType.Normal)];

    private CharacterData Agent(CharacterSkinType type, CharacterClassType @class)
    {
        var agent = Item(type, ScreenIcon.Agent);
        agent.Class = @class;
        // Both prefab names come from the enum member's text, here "Rennik1", so renaming the
        // member also changes which assets are referenced.
        agent.MainPrefab = Asset(AgentTemplates.RunnerOf(type.ToString()));
        agent.UIPrefab = Asset(AgentTemplates.MenuFigureOf(type.ToString()));
        return agent;
    }
}
