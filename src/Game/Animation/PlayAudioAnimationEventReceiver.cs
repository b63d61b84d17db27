using Engine.Reactive;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Beside a mixer: publishes the names of the sounds that its view's clips call for.</summary>
public sealed class PlayAudioAnimationEventReceiver : Component
{
    private readonly ReactiveCommand<string> _playAudioEventCommand = new();

    public IObservable<string> PlayAudioEventCommand => _playAudioEventCommand;

    public void PlayAudio(string sound) => _playAudioEventCommand.Execute(sound);
}
