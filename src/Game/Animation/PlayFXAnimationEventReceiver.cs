using Engine.Reactive;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Beside a mixer: publishes the moments at which its view's clips throw out a case.</summary>
public sealed class PlayFXAnimationEventReceiver : Component
{
    /// <summary>The text of those events, which is the name of their sound too.</summary>
    public const string EventText = "Eject";

    private readonly ReactiveCommand<int> _playFXEventCommand = new();

    public IObservable<int> PlayFXEventCommand => _playFXEventCommand;

    public void PlayFX(int time) => _playFXEventCommand.Execute(time);
}
