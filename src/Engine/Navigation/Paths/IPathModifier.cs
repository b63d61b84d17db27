namespace Engine.Navigation;

/// <summary>A component beside a <see cref="Seeker"/> that reworks the points of each path before anybody sees them.</summary>
public interface IPathModifier
{
    void Apply(NavigationPath path);
}
