using System.Linq.Expressions;
using System.Reflection;

namespace Korvat.Utils;

/// <summary>Gets a MethodInfo from a call expression.</summary>
public static class SymbolUtils
{
    public static MethodInfo GetMethodInfo(Expression<Action> expression) => GetMethodInfo((LambdaExpression)expression);

    public static MethodInfo GetMethodInfo<T>(Expression<Action<T>> expression) => GetMethodInfo((LambdaExpression)expression);

    public static MethodInfo GetMethodInfo<T, TResult>(Expression<Func<T, TResult>> expression) =>
        GetMethodInfo((LambdaExpression)expression);

    public static MethodInfo GetMethodInfo(LambdaExpression expression) =>
        expression.Body is MethodCallExpression call
            ? call.Method
            : throw new ArgumentException("Invalid Expression. Expression should consist of a Method call only.");
}
