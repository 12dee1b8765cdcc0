/*
 * Supplies the model, row, views and controller that the GUI tests share. TestView carries two
 * data models and a show and hide animation of adjustable length, and its subclasses differ only
 * in the rules they override. TestController opens such a view and exposes protected state for
 * checks.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class TestModel : IGUIModel;

public sealed class TestRow : DataRow
{
    public DataField Value = null!;
    public DataField Max = null!;
    /// <summary>
    /// Has no setter and starts as null, so it has to be filled through its backing field before a
    /// test uses it.
    /// </summary>
    public EventField OnOk { get; } = null!;
}

public class TestView : GUITabScreen
{
    public readonly DataModel<TestRow> Fields = new();
    public readonly DataModel<TestRow> List = new();

    /// <summary>The length of the show and hide animations.</summary>
    public float AnimationSeconds;

    /// <summary>
    /// A length of 0 returns a finished task, so showing takes no frame for the animation.
    /// </summary>
    protected override Task PlayShowAnim() => AnimationSeconds > 0 ? Wait.RealSeconds(AnimationSeconds).AsTask() : Task.CompletedTask;

    protected override Task PlayHideAnim() => PlayShowAnim();
}

public sealed class Popup : TestView;

public sealed class Page : TestView;

public sealed class Message : TestView
{
    public override bool AllowsMultiple => true;

    public override bool StaysInFront => true;
}

public sealed class Guide : TestView
{
    public override bool IsBlurred => false;
}

public sealed class TestController<T>(TestModel model) : GUIScreenController<TestModel, T>(model)
    where T : TestView
{
    public T View => _gui;
    public TestRow Row => _gui.Fields.DataRow;
    public float Depth => _gui.Transform.Position.Z;
    public int Reactivations { get; private set; }

    /// <summary>
    /// Also searches inactive objects. If nothing matches, null is returned despite the non-null
    /// type.
    /// </summary>
    public U Find<U>()
        where U : class => _gui.SceneObject.GetInChildren<U>(includeInactive: true)!;

    /// <summary>
    /// Answers the waiting opener but leaves the view open, so a test closes it separately.
    /// </summary>
    public void Respond(bool response) => _taskCompletionSource.TrySet(response);

    public override Task OnReactivate()
    {
        Reactivations++;
        return Task.CompletedTask;
    }

    protected override void InitializeEx() { }
}
