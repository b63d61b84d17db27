using System.Diagnostics.CodeAnalysis;

namespace Engine.Scenes;

public static class Liveness
{
    /// <summary>The one test for "missing": false for null and for what has been destroyed, also behind an interface.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? candidate) =>
        candidate is not (null or EngineObject { IsDestroyed: true });

    /// <summary>Null in place of what has been destroyed, so that <c>?.</c> and <c>??</c> tell the truth.</summary>
    public static T? OrNull<T>(this T? candidate)
        where T : class => candidate.IsAlive() ? candidate : null;

    /// <summary>Has this disposed when <paramref name="owner"/> is destroyed; at once if it has been.</summary>
    public static T AddTo<T>(this T disposable, EngineObject owner)
        where T : IDisposable
    {
        owner.Own(disposable);
        return disposable;
    }
}
