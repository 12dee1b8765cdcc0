/*
 * Keeps hold of road meshes from finished runs to see when an environment is unloaded: a second
 * run in the same environment must leave the first mesh alive, a run in another must destroy it,
 * and going back must load a usable one again.
 */
namespace Talvo.Game.Tests.Runs;

public sealed class EnvironmentMemoryTests : GameTest
{
    [Fact]
    public void An_environment_stays_loaded_until_a_run_in_another_and_can_be_loaded_again()
    {
        WaitUntilIdle();
        var lagoon = RoadMeshOfRunIn(GameEnvironmentType.Venice);
        RoadMeshOfRunIn(GameEnvironmentType.Venice);
        Assert.True(lagoon.Exists());

        var jungle = RoadMeshOfRunIn(GameEnvironmentType.Mayan);
        Assert.False(lagoon.Exists());

        Assert.True(RoadMeshOfRunIn(GameEnvironmentType.Venice).Exists());
        Assert.False(jungle.Exists());
    }

    private Mesh RoadMeshOfRunIn(GameEnvironmentType environment)
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(environment));
        // The current road can still be null just after the start.
        WaitFor(() => run._character.GetCurrentRoad() != null);
        var mesh = run._character.GetCurrentRoad()!.SceneObject.GetInChildren<MeshRenderer>()!.SharedMesh!;
        EndFreeRun(run);
        return mesh;
    }
}
