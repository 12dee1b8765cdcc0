/*
 * Builds a complete GUI in memory for each test and lets the test drive it frame by frame. The
 * constructor binds the services, instantiates a manager from a root assembled in code and runs
 * two frames. Tests register view templates with Template, open them with Open, and then change
 * the fake window's input, which the helpers follow with frames. Templates must be registered
 * before a view is opened, because views are looked up by type name. The stage reads its input
 * from the same window object that the helpers write to.
 */
using Korvat.Core;

namespace Korvat.GUIEngine.Tests;

/// <summary>Base class of GUI tests: a bound GUI manager in a window whose pointer the test moves in GUI units.</summary>
public abstract class GuiTest : StageTest
{
    protected const float Step = 1 / 60f;
    private readonly Templates _templates = [];
    private readonly Window _window;

    protected GuiTest()
        : this(renderer: null) { }

    private protected GuiTest(IRenderDevice? renderer)
        : this(new(), renderer) { }

    /// <summary>
    /// The window is created one constructor earlier because it is needed twice: in the settings
    /// for the base class and in the field through which tests change it.
    /// </summary>
    private GuiTest(Window window, IRenderDevice? renderer)
        : base(
            new()
            {
                TestClock = DateTime.UnixEpoch,
                Input = window,
                Renderer = renderer,
            }
        )
    {
        _window = window;
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        ServiceLocator.Bind(_templates);
        // The manager comes last, after the scheduler and the templates have been bound.
        ServiceLocator.Bind(Manager = Objects.Instantiate(BuildRoot()));
        Frames(2);
    }

    protected GUIManager Manager { get; }

    protected InputFrame Input
    {
        get => _window.Next;
        set => _window.Next = value;
    }

    public override void Dispose()
    {
        // The bindings are dropped before the base class takes down the stage they refer to.
        ServiceLocator.Flush();
        base.Dispose();
    }

    protected static void Frames(int count = 1) => Run(count, Step);

    /// <summary>Adds a child with a layout rectangle, centred on the given position.</summary>
    protected static SceneObject Box(SceneObject parent, string name, float width = 200, float height = 100, float x = 0, float y = 0)
    {
        var box = new SceneObject(name, parent.Transform, isLayout: true) { Layer = parent.Layer };
        // SizeDelta is the plain size here because the anchors coincide; on a stretched rectangle
        // it would be a difference from the parent's size.
        RectOf(box).SizeDelta = new(width, height);
        RectOf(box).AnchoredPosition = new(x, y);
        return box;
    }

    protected static RectTransform RectOf(SceneObject box) => (RectTransform)box.Transform;

    /// <summary>
    /// The collider is added before the component and follows the rectangle, so the area that can
    /// be hit is the size given to Box.
    /// </summary>
    protected static T Tappable<T>(SceneObject box)
        where T : Component, new()
    {
        box.Add<BoxCollider2D>().FillsRect = true;
        return box.Add<T>();
    }

    protected static T Bind<T>(T binding, string field, string model = nameof(TestView.Fields))
        where T : IDataBinding
    {
        binding.SetDataModelName(model);
        binding.SetFieldName(field);
        return binding;
    }

    /// <summary>Registers an empty template for a view class.</summary>
    protected T Template<T>()
        where T : GUIBase, new()
    {
        // The type name is the key, so registering the same view class again replaces its earlier
        // template.
        var root = _templates[typeof(T).Name] = SceneObject.Template(typeof(T).Name, isLayout: true);
        root.Layer = Layers.Number("GUI");
        RectOf(root).Stretch();
        var view = root.Add<T>();
        view.NeedAnalytics = false;
        return view;
    }

    protected static TestController<T> Open<T>(bool alignZpos = true)
        where T : TestView
    {
        var controller = new TestController<T>(new());
        Finish(controller.ShowAsync(alignZpos));
        Frames(2);
        return controller;
    }

    protected void Resize(int width, int height)
    {
        // The pointer keeps its pixel position, which is a different GUI position once the size
        // has changed.
        Input = Input with { Width = width, Height = height };
        Frames();
    }

    /// <summary>Moves the pointer, sets its button and runs one frame.</summary>
    protected void Point(float x, float y, bool isDown)
    {
        // The conversion uses the camera as it is now, so a Resize must come before the Point that
        // relies on it.
        Input = Input with { Pointer = Manager.GUICamera.WorldToScreen(new(x, y, 0)).AsVector2(), Primary = isDown };
        Frames();
    }

    protected void Tap(float x = 0, float y = 0)
    {
        Point(x, y, isDown: true);
        Point(x, y, isDown: false);
    }

    /// <summary>Presses at the centre, moves by the same step in each frame, and releases.</summary>
    /// <param name="rest">Holds the pointer still before the release, so that nothing glides.</param>
    protected void Drag(Vector2 step, int frames, bool rest = false)
    {
        // The loop includes both ends: 3 frames with a step of 10 press at 0, move to 10, 20 and
        // 30, and release at 30.
        for (var i = 0; i <= frames; i++)
            Point(step.X * i, step.Y * i, isDown: true);
        Frames(rest ? 2 : 0);
        Point(step.X * frames, step.Y * frames, isDown: false);
    }

    /// <summary>Reports an input for one frame only.</summary>
    protected void Once(Func<InputFrame, InputFrame> change)
    {
        // The earlier input is put back and gets a frame of its own, so a key or button is seen
        // going down and up again. Pointer changes are undone as well.
        var before = Input;
        Input = change(before);
        Frames();
        Input = before;
        Frames();
    }

    protected void PressBack() => Once(input => input with { KeysDown = [KeyCode.Escape] });

    /// <summary>
    /// Assembles the manager's layers by depth. The camera at -5000 sees 10,000 units deep, which
    /// takes in the input blocker at -4990, just in front of it, and the background at 1000. The
    /// blur at 999 lies just before that background.
    /// </summary>
    private static GUIManager BuildRoot()
    {
        var root = SceneObject.Template("Root", isLayout: true);
        root.Layer = Layers.Number("GUI");
        var manager = root.Add<GUIManager>();
        manager.GUICamera = Layer("Camera", z: -5000, isActive: true).Add<Camera>();
        (manager.GUICamera.IsOrthographic, manager.GUICamera.Far) = (true, 10_000);
        manager.FullscreenBg = Layer("Background", z: 1000).Add<SpriteRenderer>().SceneObject;
        manager.FullscreenPopupBg = Layer("Blur", z: 999).Add<BlurredBackground>();
        manager.FullscreenPopupBg.SceneObject.Add<MeshRenderer>().SharedMaterial = new(new());
        manager.InputEater = Tappable<InputEater>(Layer("Eater", z: 0));
        manager.AllInputEater = Tappable<InputEater>(Layer("AllEater", z: -4990));
        manager.SafeArea = RectOf(Layer("SafeArea", z: 0, isActive: true));
        manager.GUIContainerTemplate = RectOf(Layer("Holder", z: 0, isActive: true));
        return manager;

        // Layers start inactive unless told otherwise; here the camera, the safe area and the
        // holder are active from the start.
        SceneObject Layer(string name, float z, bool isActive = false)
        {
            var layer = Box(root, name);
            RectOf(layer).Stretch();
            layer.Transform.LocalPosition = new(0, 0, z);
            layer.IsActive = isActive;
            return layer;
        }
    }

    private sealed class Templates : Dictionary<string, SceneObject>, IGUITemplates
    {
        public SceneObject? ProgressBarTemplate => null;
        public SceneObject? InputFieldTemplate => null;

        public void Initialize() { }

        /// <summary>
        /// An unregistered name gives null instead of an exception.
        /// </summary>
        public SceneObject? LoadViewTemplate(string name) => this.GetValueOrDefault(name);
    }

    private sealed class Window : IInputDevice
    {
        public InputFrame Next { get; set; } = new(540, 960, 96, true, default, false, false, 0, [], "", []);

        /// <summary>
        /// The same input is reported until a test replaces it, so a pressed button stays pressed
        /// across frames.
        /// </summary>
        public InputFrame Read() => Next;
    }
}
