namespace Legacy.Brains.Nodes;

/// <summary>A part of a brain's tree. It is created and activated, ticked, and then the same backwards.</summary>
public interface INode
{
    void OnCreate();

    void OnActivate();

    void OnDeactivate();

    void OnDestroy();

    void OnTick(float inBrainDeltaTime);
}
