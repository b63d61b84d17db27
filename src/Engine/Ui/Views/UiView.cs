using Engine.Content;

namespace Engine.Ui;

/// <summary>
/// A screen or a part of one, found by its name. Hidden, its object is inactive; but it is authored active and stays so,
/// unseen, for its first frame, so that all on it wakes and starts.
/// </summary>
public sealed class UiView : Showable
{
    private bool _hasBeenTold;
    private bool _hasSettled;

    /// <summary>Without one, the object's name.</summary>
    [field: Serialized]
    public string ViewName
    {
        get => field.Length > 0 ? field : Name;
        set;
    } = "";

    [field: Serialized]
    public bool StartsVisible { get; set; }

    public override void Hide(bool isInstant = false)
    {
        _hasBeenTold = true;
        base.Hide(isInstant);
    }

    protected override void Awake()
    {
        base.Awake();
        if (StartsVisible && !_hasBeenTold)
        {
            Show(isInstant: true);
        }

        Application.Views.Add(this);
    }

    /// <summary>Whoever switches the object on or off shows or hides the view.</summary>
    protected override void OnEnable()
    {
        if (_hasSettled && IsHidden)
        {
            Show(isInstant: true);
        }
    }

    protected override void OnDisable()
    {
        if (!SceneObject.IsActive)
        {
            _hasSettled = true;
            Hide(isInstant: true);
        }
    }

    protected override void LateUpdate()
    {
        if (!_hasSettled)
        {
            _hasSettled = true;
            SceneObject.IsActive = !IsHidden;
        }
    }

    protected override void OnDestroy() => Application.Views.Remove(this);

    private protected override void OnVisibilityChanged()
    {
        _hasBeenTold = true;
        if (_hasSettled || !IsHidden)
        {
            SceneObject.IsActive = !IsHidden;
        }
    }
}
