namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Leaves its object out on small screens. Nothing else may switch the object.</summary>
public sealed class SmallScreenSwitch : SmallScreenComponent
{
    protected override void Adapt(bool isSmall) => SceneObject.IsActive = !isSmall;
}
