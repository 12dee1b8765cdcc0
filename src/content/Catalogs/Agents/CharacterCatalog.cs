/*
 * Packs the playable agents, each with a class, portraits, a runner, a menu figure and intro
 * cinematics. Agent derives the asset names from the skin type, so a new row in Entries also needs
 * assets under the names that AgentTemplates and AgentIntros give for it. Each agent gets one
 * cinematic entry per environment, but the intros depend only on the skin, so they are the same in
 * all environments.
 */
using Talvo.Character;
using Talvo.Content.Agents;
using Talvo.Content.Cinematics;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Gadgets;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CharacterCatalog : ItemCatalog<CharacterDataBase, CharacterData, CharacterSkinType>
{
    protected override CharacterData[] Entries =>
        [
            Agent(CharacterSkinType.Rennik1, CharacterClassType.Normal),
            Agent(CharacterSkinType.Dravel1, CharacterClassType.Slow),
            Agent(CharacterSkinType.Yarla1, CharacterClassType.Fast),
            Agent(CharacterSkinType.Rennik2, CharacterClassType.Normal, FlightPresets.Rockets),
            Agent(CharacterSkinType.Yarla2, CharacterClassType.Fast, FlightPresets.Glide),
        ];

    /// <param name="flight">Flight controls, for agents with a flying gadget.</param>
    private CharacterData Agent(CharacterSkinType type, CharacterClassType @class, FlyControlProvider? flight = null)
    {
        var agent = Item(type);
        // One portrait serves both the normal and the special-offer sprite.
        agent.SpriteData = agent.SpecialOfferSpriteData = Asset(AgentTemplates.PortraitOf(type));
        agent.DisappointedSpriteData = Asset(AgentTemplates.DisappointedPortraitOf(type));
        agent.Class = @class;
        agent.MainPrefab = Asset(AgentTemplates.RunnerOf(type));
        agent.UIPrefab = Asset(AgentTemplates.MenuFigureOf(type));
        // Stays null for Rennik1, Dravel1 and Yarla1, which pass no preset; Rennik2 gets the
        // rocket controls and Yarla2 the glide controls.
        agent.FlyControlProvider = flight;
        agent.Cinematics =
        [
            .. EnvironmentDefinition.All.Select(environment => new EnvironmentCinematic
            {
                Environment = environment.Type,
                ShortIntro = Asset(AgentIntros.ShortOf(type)),
                LongIntro = Asset(AgentIntros.LongOf(type)),
            }),
        ];
        return agent;
    }
}
