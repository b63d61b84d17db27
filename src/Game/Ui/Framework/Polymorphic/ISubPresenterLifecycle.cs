using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Tells of the instances that a presenter takes from a pool to show its model, and gives back.</summary>
public interface ISubPresenterLifecycle
{
    IObservable<Transform> OnSubPresenterAcquired { get; }
    IObservable<Transform> OnSubPresenterReleased { get; }
}
