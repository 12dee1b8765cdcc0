/*
 * Records a clip for each pair of voice and call, then equips a runner with the clips of its
 * agent's voice. The content overload of AddTo fills the clip table that the runner overload
 * reads, so it must have finished first. Each row of the event table becomes one speech event with
 * its own chance, delay and set of sounds.
 */
using Talvo.Art.Sounds;
using Talvo.Character;
using Talvo.Content.Building;
using Talvo.Definitions;

namespace Talvo.Content.Sounds;

/// <summary>The agents' wordless calls, and the events on which they are played.</summary>
internal sealed class AgentVoices : IContentProvider
{
    /// <summary>
    /// Skins with the same voice share its clips. A skin without an entry makes the lookup in the
    /// runner overload throw.
    /// </summary>
    private static readonly Dictionary<CharacterSkinType, Voice> Voices = new()
    {
        [CharacterSkinType.Rennik1] = Voice.Tenor,
        [CharacterSkinType.Rennik2] = Voice.Tenor,
        [CharacterSkinType.Dravel1] = Voice.Bass,
        [CharacterSkinType.Yarla1] = Voice.Alto,
        [CharacterSkinType.Yarla2] = Voice.Alto,
    };

    /// <summary>Frequent events have a lower chance. The delay, in seconds, lets the event's own sound come first.</summary>
    private static readonly (ActionType Event, int Chance, float Delay, VoiceCall[] Calls)[] Lines =
    [
        (ActionType.GAMESTART, 100, 0.3f, [VoiceCall.Ready]),
        (ActionType.GAMEEND, 100, 0.05f, [VoiceCall.Hurt]),
        (ActionType.REVIVE, 100, 0.2f, [VoiceCall.Relief]),
        (ActionType.USEABILITY, 100, 0.1f, [VoiceCall.Ready, VoiceCall.Effort, VoiceCall.Discovery]),
        (ActionType.YAKUZAKILL, 70, 0.12f, [VoiceCall.Effort, VoiceCall.Ready, VoiceCall.Cheer]),
        (ActionType.PICKUPPIGEON, 70, 0.2f, [VoiceCall.Discovery, VoiceCall.Cheer, VoiceCall.Thrill]),
        (ActionType.PICKUPBRIEFCASE, 100, 0.2f, [VoiceCall.Discovery, VoiceCall.Thrill]),
        (ActionType.SPEEDUPLANE, 50, 0.1f, [VoiceCall.Thrill, VoiceCall.Cheer]),
        (ActionType.SPRINGBOARD, 60, 0.15f, [VoiceCall.Cheer, VoiceCall.Thrill]),
        (ActionType.CARMODE, 100, 0.3f, [VoiceCall.Cheer, VoiceCall.Thrill]),
        (ActionType.CARMODEEND, 100, 0.3f, [VoiceCall.Relief]),
    ];

    private Dictionary<(Voice Voice, VoiceCall Call), AudioClip> _clips = [];

    public async Task AddTo(ContentBuilder content)
    {
        // Distinct leaves three voices for the five skins, so no pair is recorded twice.
        var keys = Voices.Values.Distinct().SelectMany(_ => Enum.GetValues<VoiceCall>(), (voice, call) => (voice, call)).ToArray();
        var clips = await content.Make("Recording voices", keys, key => SoundSynthesizer.MakeCall(key.voice, key.call));
        // Pairs by position, so the clips must come back in the order of the keys.
        _clips = keys.Zip(clips).ToDictionary();
    }

    public void AddTo(SceneObject runner, CharacterSkinType agent)
    {
        // The run detaches this object from the runner, so that calls are also heard while the runner is hidden.
        var speech = new SceneObject("Voice", runner.Transform).Add<SpeechEventHandler>();
        speech._audioSource = speech.SceneObject.Add<AudioSource>();
        speech._audioSource.PitchVariation = 0.03f;
        // For Rennik1, REVIVE looks up Tenor with Relief and gets one sound, while USEABILITY gets
        // three.
        foreach (var (type, chance, delay, calls) in Lines)
            speech._events.Add(
                new()
                {
                    _eventType = type,
                    _chanceToPlay = chance,
                    _delay = delay,
                    _sounds = [.. calls.Select(call => _clips[(Voices[agent], call)])],
                }
            );
    }
}
