/*
 * Checks how a MultiModule creates, injects, starts, updates and destroys the fields marked with
 * SubModule. The nested modules and the hooks overridden in Composite all append to the static
 * Calls list, so one comparison covers the whole order of events. Init has to come first, then the
 * updates, then Destroy; a composition that can't be resolved must already fail in Init.
 */
using Korvat.Core.Modular;

namespace Korvat.Tests;

public class MultiModuleTests
{
    /// <summary>
    /// Static so that modules created by the framework, which know nothing of the test, can reach
    /// it. The constructor clears it because xUnit creates a new instance for each test.
    /// </summary>
    private static readonly List<string> Calls = [];

    public MultiModuleTests() => Calls.Clear();

    [Fact]
    public void Submodules_are_injected_then_started_updated_and_destroyed_in_the_order_of_declaration()
    {
        // Speed is marked as manually instantiated, so it must be set before Init; Camera is
        // created by Init.
        var run = new Run { Speed = new() };

        run.Init();
        run.OnUpdate(1);
        run.OnFixedUpdate(2);
        var camera = run.Camera;
        Assert.Same(run.Speed, camera.Speed);
        Assert.Same(run, camera.Owner);
        run.Destroy();

        // "Speed starts" is missing because the field is marked ManualInit. Plain leaves no trace
        // although its field asks for updates, since it implements no module interface. The fixed
        // update reaches Speed alone, as Camera neither implements nor requests it.
        Assert.Equal(
            [
                "make",
                "before injection",
                "before start",
                "Camera starts with speed",
                "after start",
                "ready",
                "Camera 1",
                "Speed 1",
                "Speed fixed 2",
                "Camera ends",
                "Speed ends",
            ],
            Calls
        );
        // Destroy clears what was injected into a submodule but leaves the owner's own submodule
        // fields filled.
        Assert.Null(camera.Speed);
        Assert.Same(camera, run.Camera);
    }

    [Fact]
    public void An_invalid_composition_throws_with_the_reason()
    {
        // The texts must match the library's messages letter for letter, including their spelling.
        Assert.Equal(
            $"Gamemodule \"{typeof(Speed).FullName}\" marked as manual instantiatable and is not instantiated in ManualInstaniateSubmodules() !",
            ErrorOf(new Run())
        );
        // The composite is itself a candidate for injection. Ambiguous implements IRun and also
        // holds an OtherRun, so Camera.Owner has two matches; Incomplete offers none.
        Assert.Equal("Multiple modules can be injected!", ErrorOf(new Ambiguous()));
        Assert.Equal($"Module not exists :{typeof(IRun).FullName}", ErrorOf(new Incomplete()));

        static string ErrorOf(MultiModule composite) => Assert.Throws<InvalidOperationException>(composite.Init).Message;
    }

    public interface IRun;

    public sealed class Camera : IUpdateableModule
    {
        /// <summary>
        /// Private and readonly on purpose: injection has to reach such fields too, and the
        /// property lets the test see the result.
        /// </summary>
        [Inject]
        private readonly Speed? _speed = null;

        [Inject]
        public IRun? Owner;

        public Speed? Speed => _speed;

        public void Init() => Calls.Add(_speed is null ? "Camera starts alone" : "Camera starts with speed");

        public void OnUpdate(float deltatime) => Calls.Add($"Camera {deltatime}");

        public void Destroy() => Calls.Add("Camera ends");
    }

    public sealed class Speed : IUpdateableModule, IFixedUpdateableModule
    {
        public void Init() => Calls.Add("Speed starts");

        public void OnUpdate(float deltatime) => Calls.Add($"Speed {deltatime}");

        public void OnFixedUpdate(float dt) => Calls.Add($"Speed fixed {dt}");

        public void Destroy() => Calls.Add("Speed ends");
    }

    public sealed class Plain;

    /// <summary>
    /// Records each hook, so that a derived composite needs to declare just its submodules.
    /// </summary>
    private class Composite : UpdateableMultiModule
    {
        protected override void ManualInstaniateSubmodules() => Calls.Add("make");

        protected override void PreSubModulesInject() => Calls.Add("before injection");

        protected override void PreSubModulesInit() => Calls.Add("before start");

        protected override void PostSubModulesInit() => Calls.Add("after start");

        protected override void PostInitUpdate() => Calls.Add("ready");
    }

    private sealed class Run : Composite, IRun
    {
        [SubModule(Update = true)]
        private readonly Camera _camera = null!;

        [SubModule(ManualInstaniate = true, ManualInit = true, Update = true, FixedUpdate = true)]
        public Speed? Speed;

        [SubModule(Update = true)]
        public Plain? Plain = null;

        public Camera Camera => _camera;
    }

    private sealed class Ambiguous : Composite, IRun
    {
        [SubModule]
        public Camera? Camera = null;

        [SubModule]
        public Speed? Speed = null;

        [SubModule]
        public OtherRun? Other = null;
    }

    private sealed class Incomplete : Composite
    {
        [SubModule]
        public Camera? Camera = null;

        [SubModule]
        public Speed? Speed = null;
    }

    public sealed class OtherRun : IRun;
}
