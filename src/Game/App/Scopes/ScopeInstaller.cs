using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Registrations that a scope's template lists. An installer keeps nothing between builds.</summary>
public abstract class ScopeInstaller : DataAsset
{
    /// <summary>Registers its services; instances of templates go under <paramref name="scopeTransform"/>.</summary>
    public virtual void Install(ScopeBuilder builder, Transform scopeTransform) { }

    /// <summary>Resolves what has to work from the moment the scope is built.</summary>
    public virtual void OnBuild(Scope resolver, Transform scopeTransform) { }
}
