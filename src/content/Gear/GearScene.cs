/*
 * Builds two preview scenes from finished templates, without a run being played. ShowGadgets and
 * ShowCars instantiate the templates side by side and switch on parts that gameplay would normally
 * show, and OnRoad puts a camera and a passing road around them. The runners' poses come from
 * copies of their animator that start in a chosen state.
 */
using Talvo.Content.Agents;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.Content.Gear.Cars;
using Talvo.Content.Scenes;
using Talvo.Definitions;

namespace Talvo.Content.Gear;

/// <summary>Preview scenes: "Gear" shows all agents running with their gadgets active, "Cars" shows all cars driving.</summary>
internal sealed class GearScene : IContentProvider
{
    private const float Gap = 1.5f;
    private const float FlightHeight = 1.6f;
    /// <summary>
    /// Values for the animator's "State_ID" parameter; they must match the states of the runner
    /// animator.
    /// </summary>
    private const int Handgun = 100;
    private const int Flight = 400;

    public async Task AddTo(ContentBuilder content)
    {
        content.AddPreviewScene("Gear", OnRoad(ShowGadgets(await content.Of<AgentTemplates>())));
        content.AddPreviewScene("Cars", OnRoad(ShowCars(await content.Of<CarTemplates>())));
    }

    private static SceneObject[] OnRoad(IEnumerable<SceneObject> shown) =>
        [AgentScenes.Camera(new(0, 3.35f, -6.9f), new(0, 1.15f, 6), 60), AgentScenes.PassingRoad(), .. shown];

    private static IEnumerable<SceneObject> ShowGadgets(AgentTemplates agents)
    {
        // Two copies are enough, as runners in the same pose share a controller.
        var (onFoot, inFlight) = (StartingIn(agents.RunnerAnimator, Handgun), StartingIn(agents.RunnerAnimator, Flight));
        for (var i = 0; i < AgentRoster.All.Count; i++)
        {
            var flies = AgentRoster.All[i].Gadget is GadgetType.Glide_01 or GadgetType.Jetpack_01;
            var runner = Objects.Instantiate(agents.Runners[i]);
            // Centred on the third agent: index 0 stands at x = -3, index 2 at 0 and index 4 at 3.
            // Runners and roster are read with the same index, so their order must agree.
            runner.Transform.LocalPosition = new((i - 2) * Gap, flies ? FlightHeight : 0, 0);
            runner.Get<Animator>()!.Controller = flies ? inFlight : onFoot;

            // Outside a run the gadget is never activated, and its script would close the umbrella.
            Objects.DestroyNow(runner.FindInChildren("Gadget"));
            // The attachment is hidden until its gadget is used, so inactive objects must be
            // searched too. Flying gadgets add none, hence the null checks below.
            var held = runner.FindInChildren(Attachment.InHand.Name, includeInactive: true);
            // Opens the umbrella; models without a skinned renderer are skipped.
            held?.Get<SkinnedMeshRenderer>()?.SetBlendShape(0, 0);
            foreach (var part in held?.Transform.Children ?? [])
                part.SceneObject.IsActive = true;
            yield return runner;
        }
    }

    private static IEnumerable<SceneObject> ShowCars(CarTemplates cars)
    {
        for (var i = 0; i < cars.All.Count; i++)
        {
            var car = Objects.Instantiate(cars.All[i]);
            // Index 1 is in the middle, with its neighbours 2.2 to either side.
            car.Transform.LocalPosition = new((i - 1) * 2.2f, 0, 0);
            car.GetInChildren<SkinnedMeshRenderer>(includeInactive: true)!.SceneObject.IsActive = true;
            yield return car;
        }
    }

    /// <summary>
    /// Returns a new controller and leaves the shared one unchanged, so runners in the game keep
    /// their own start state. The layers themselves are shared, not copied. Without a "State_ID"
    /// parameter the copy would start like the source.
    /// </summary>
    private static AnimatorController StartingIn(AnimatorController animator, int state)
    {
        var started = new AnimatorController { Name = $"{animator.Name}{state}" };
        started.Parameters.AddRange(
            animator.Parameters.Select(parameter => parameter.Name == "State_ID" ? parameter with { Default = state } : parameter)
        );
        started.Layers.AddRange(animator.Layers);
        return started;
    }
}
