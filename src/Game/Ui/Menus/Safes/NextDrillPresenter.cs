using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Counts down to the drill that is done first, and is gone while none runs.</summary>
public sealed class NextDrillPresenter : Component, IPostInject
{
    [Serialized]
    internal SceneObject _drillingParent = null!;

    [Serialized]
    internal CountdownDateTimePresenter _countdownDateTimePresenter = null!;

    [Inject]
    private SafeCatalogue _safeCatalogue = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    private DateTime? _end;

    public void PostInject() => _time.CurrentTime.Subscribe(Look).AddTo(this);

    private void Look(DateTime now)
    {
        DateTime? first = null;
        foreach (var safe in _safeCatalogue.AllInstances)
        {
            if (
                safe.TryGetComponent<DrillableComponent>(out var drill)
                && drill.IsDrilling(now)
                && !(first <= drill.DrillEndTime.Value)
            )
            {
                first = drill.DrillEndTime.Value;
            }
        }

        _drillingParent.IsActive = first is not null;
        if (first is { } end && end != _end)
        {
            _countdownDateTimePresenter.Bind(end);
        }

        _end = first;
    }
}
