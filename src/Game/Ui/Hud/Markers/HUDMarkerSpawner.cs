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
    private bool _isWanted;

    public bool Active => _hudMarker is { IsDoomed: false };

    /// <summary>While its thing is gone, nothing is marked; it is once that is back.</summary>
    public void SpawnHudMarker()
    {
        _isWanted = true;
        if (Active || !IsActiveAndEnabled)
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
        _isWanted = false;
        Clear();
    }

    // Start comes only once, while its object may come back from a pool: then it is updated again.
    protected override void Update()
    {
        PauseUpdates();
        if (_spawnOnStart || _isWanted)
        {
            SpawnHudMarker();
        }
    }

    protected override void OnDisable() => Clear();

    private void Clear()
    {
        _hudMarker.OrNull()?.Destroy();
        _hudMarker = null;
    }
}
