using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record TasksModel(object? Sender) : IGUIModel;

/// <summary>The daily tasks, login rewards and achievements.</summary>
public class TasksController(TasksModel model) : ClosedScreenController<TasksModel>(model);
