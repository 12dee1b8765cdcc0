using Talvo.Content.Agents;
using Talvo.Content.Building;
using Talvo.Content.Gear.Cars;
using Talvo.Definitions;

namespace Talvo.Content.Gear;

/// <summary>All agents run side by side and use their gadgets all the time ("Gear"), and all cars drive ("Cars").</summary>
internal sealed class GearScene : IContent
{
    private const float Gap = 1.5f;
    private const float FlightHeight = 1.6f;
    private const int Handgun = 100;
    private const int Flight = 400;

    public async Task AddTo(ContentBuilder content)
    {
        var agents = await content.Of<AgentTemplates>();
        var (onFoot, inFlight) = (Begin(agents.RunnerAnimator, Handgun), Begin(agents.RunnerAnimator, Flight));
        var scene = new SceneAsset
        {
            Roots = { AgentScenes.Camera(new(0, 3.35f, -6.9f), new(0, 1.15f, 6), 60), AgentScenes.PassingRoad() },
        };
        for (var i = 0; i < Cast.All.Count; i++)
        {
            var flies = Cast.All[i].Gadget is GadgetType.Glide_01 or GadgetType.Jetpack_01;
            var runner = Objects.Copy(agents.Runners[i]);
            runner.Transform.LocalPosition = new((i - 2) * Gap, flies ? FlightHeight : 0, 0);
            runner.Get<Animator>()!.Controller = flies ? inFlight : onFoot;

            // Without a run nothing tells it to open the umbrella, and it would close it.
            Objects.DestroyNow(runner.FindBelow("Gadget"));
            foreach (var model in Below<SkinnedMeshRenderer>(runner))
                model.SetBlendShape(0, 0);
            scene.Roots.Add(runner);
        }
        content.Resources.Add("scenes/Gear", scene);

        var cars = await content.Of<CarTemplates>();
        var street = new SceneAsset
        {
            Roots = { AgentScenes.Camera(new(0, 3.35f, -6.9f), new(0, 1.15f, 6), 60), AgentScenes.PassingRoad() },
        };
        for (var i = 0; i < cars.All.Count; i++)
        {
            var car = Objects.Copy(cars.All[i]);
            car.Transform.LocalPosition = new((i - 1) * 2.2f, 0, 0);
            street.Roots.Add(car);
        }
        content.Resources.Add("scenes/Cars", street);
    }

    private static AnimatorController Begin(AnimatorController animator, int state)
    {
        var started = new AnimatorController { Name = $"{animator.Name}{state}" };
        started.Parameters.AddRange(
            animator.Parameters.Select(parameter => parameter.Name == "State_ID" ? parameter with { Default = state } : parameter)
        );
        started.Layers.AddRange(animator.Layers);
        return started;
    }

    private static List<T> Below<T>(SceneObject root)
        where T : class
    {
        var found = new List<T>();
        root.GetAllBelow(found, includeInactive: true);
        return found;
    }
}
