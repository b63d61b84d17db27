using System.Reactive;
using System.Reactive.Subjects;
using Engine;
using Engine.Scenes;
using Engine.Time;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>One value each time that a frame is drawn, across all changes of scene.</summary>
public sealed class GuiPassObservable : Component
{
    private readonly Subject<Unit> _guiPassSubject = new();

    public static IObservable<Unit> GetOrCreateObservable()
    {
        var application = Application.Current;
        var instance = application.Facility<Indirection<GuiPassObservable>>();
        instance.Value =
            instance.Value.OrNull()
            ?? application.Scenes.Persistent.Create(nameof(GuiPassObservable)).Add<GuiPassObservable>();
        return instance.Value._guiPassSubject;
    }

    protected override void Awake() =>
        Application.Loop.On(FramePhase.Draw, () => _guiPassSubject.OnNext(Unit.Default)).AddTo(this);
}
