using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>A content provider whose template belongs in the view catalog.</summary>
internal interface IViewTemplate : IContentProvider
{
    /// <summary>The name of the view's class and of its template.</summary>
    string ViewName { get; }
}
