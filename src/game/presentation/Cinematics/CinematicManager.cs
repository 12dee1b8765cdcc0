/*
 * Turns the run's cinematic templates into directors stored by timeline type and plays them
 * through the base class. Init needs the injected fields, since it reads the game data and the
 * character's animators and hands the camera to each build. Every template goes through
 * DirectorBuilder, and the result is registered under the numeric value of its type. Playback
 * wraps the base class's wait in a switch of the camera rig's timescale setting.
 */
using Korvat.Core.Modular;
using Stage;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.GameLogic;

namespace Talvo.Cinematics;

/// <summary>Builds the cinematics that the run's data names, and plays them in unscaled time while the world is paused.</summary>
public class CinematicManager : CinematicManagerBase, IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal CameraManagerBase _cameraManager = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    public void Init()
    {
        var (character, vehicle) = (_characterManager.GetCharacterAnimator(), _characterManager.GetVehicleAnimator());
        Build(_gameData.Cinematics.IntroAsset, TimelineType.Intro);
        Build(_gameData.VehicleGameModeData.IntroAsset, TimelineType.VehicleIntro);
        Build(_gameData.VehicleGameModeData.OutroAsset, TimelineType.VehicleOutro);
        // Without a boss fight the boss types stay unregistered, and playing one only waits a
        // frame, because the base class finds no director for the id.
        if (_gameData.BossMode is not { HasBossFight: true } boss)
            return;
        Build(boss.BossIntroAsset, TimelineType.BossIntro);
        Build(boss.BossOutroAsset, TimelineType.BossOutro);
        Build(boss.BossShortIntroAsset, TimelineType.BossShortIntro);
        Build(boss.BossDieOutroAsset, TimelineType.BossKilled);
        Build(boss.BossDefeateCharacterOutroAsset, TimelineType.BossWin);

        void Build(Director? template, TimelineType type)
        {
            // A run without this cinematic has no template, so the character is only dereferenced
            // when there is something to build.
            if (template.Exists())
                BuildCinematicTimeline(template, type, character!, character!.Transform, vehicle);
        }
    }

    public void BuildCinematicTimeline(
        Director template,
        TimelineType type,
        Animator character,
        Transform characterNode,
        Animator? vehicle
    ) =>
        AddCinematicTimeline(
            type,
            DirectorBuilder
                .GetBuilder()
                .Camera(_cameraManager.Camera)
                .DirectorAsset(template)
                .CharacterAnimator(character)
                .VehicleAnimator(vehicle)
                .CharacterTransform(characterNode)
                .Build()
        );

    /// <summary>
    /// The enum value is the id, so Intro is stored under 0 and BossWin under 7. Reordering the
    /// enum changes the ids.
    /// </summary>
    public void AddCinematicTimeline(TimelineType type, Director director) => AddCinematicTimeline((uint)type, director);

    /// <inheritdoc cref="CinematicManagerBase.PlayCinematicAsync"/>
    public async Task PlayCinematicAsync(TimelineType timeLine, Transform? target)
    {
        // Injected fields are cleared if the run is destroyed during the cinematic.
        var cameras = _cameraManager;
        EngineLog.Write("PlayCinematic");
        cameras.SetRigIgnoreTimescale(true);
        try
        {
            await PlayCinematicAsync((uint)timeLine, target);
        }
        finally
        {
            // Restored even if the wait throws; otherwise the rig would go on ignoring the
            // timescale during normal play.
            cameras.SetRigIgnoreTimescale(false);
        }
        cameras.SnapCameras();
        EngineLog.Write("EndCinematic");
    }
}
