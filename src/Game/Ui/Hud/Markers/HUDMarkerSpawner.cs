using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Puts one marker on the HUD for something in the level: unless told otherwise, for its own parent.</summary>
public sealed class HUDMarkerSpawner : Component
{
    [Serialized]
    internal SceneObject _hudMarkerTemplate = null!;

    [Serialized]
    internal bool _spawnOnStart = true;

    [Serialized]
    internal Vector3 _offset;

    [Serialized]
    internal Transform? _optionalTargetTransform;

    [Serialized]
    internal Transform? _optionalRootTransform;

    [Inject]
    private HUDCharacterPresenter _hudCharacterPresenter = null!;

    [Inject]
    private Scope _objectResolver = null!;

    private SceneObject? _hudMarker;

    public bool Active => _hudMarker is { IsDoomed: false };

    public void SpawnHudMarker()
    {
        if (Active)
        {
            return;
        }

        var owner =
            SceneObject.Parent is { } parent && !parent.Name.Contains("[InstantiatingPool]")
                ? parent.Transform
                : Transform;
        var (target, root) = (_optionalTargetTransform ?? owner, _optionalRootTransform ?? owner);
        _hudMarker = _objectResolver.Instantiate(_hudMarkerTemplate, _hudCharacterPresenter.HUDMarkerParent);
        var parts = _hudMarker.GetAll<IHUDMarker>();
        parts.ForEach(part => part.Initialize(target, root, _offset));
        if (parts.Count == 0 && _hudMarker.Get<ScreenTracker>() is { } tracker)
        {
            (tracker.Offset, tracker.TargetTransform) = (_offset, target);
        }
    }

    public void DestroyHudMarker()
    {
        _hudMarker.OrNull()?.Destroy();
        _hudMarker = null;
    }

    // Start comes only once, while its object may come back from a pool: then it is updated again.
    protected override void Update()
    {
        PauseUpdates();
        if (_spawnOnStart)
        {
            SpawnHudMarker();
        }
    }

    protected override void OnDestroy() => DestroyHudMarker();
}
