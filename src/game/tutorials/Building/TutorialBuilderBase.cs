using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Base class of the tutorial builders, with the tasks that several tutorials use.</summary>
public abstract class TutorialBuilderBase : ITutorialBuilder
{
    public abstract TutorialType Type { get; }

    public virtual TutorialType PreconditonType => Type.Previous();

    public virtual TutorialType NextType => Type.Next();

    public virtual NavigatorTabType DefaultTabRequirement => NavigatorTabType.None;

    public virtual bool CheckCompletedByClientData => false;

    protected static StepListBuilder ConditionalBuilder => StepListBuilder.GetBuilder(TutorialType.None);

    protected StepListBuilder Builder => StepListBuilder.GetBuilder(Type);

    public abstract Tutorial Build();

    public virtual Tutorial BuildCondition() => ConditionalBuilder.Build();
}
