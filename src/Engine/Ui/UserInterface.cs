using Engine.Input;
using Engine.Time;

namespace Engine.Ui;

/// <summary>The canvases of an application, and what they share: layout queue, draw list, pointer and focus.</summary>
public sealed class UserInterface
{
    private readonly Application _application = Application.Current;
    private readonly GraphicList _drawList = new();
    private readonly List<IAnimated> _animated = [];
    private int _drawListVersion = -1;

    public UserInterface()
    {
        var input = _application.Input;
        Rebuilds = new RebuildQueue(_application.Log);
        Focus = new Focus(this, _application);
        Pointer = new PointerRouter(this, _application);
        _application.Loop.On(FramePhase.DeviceEvents, () => Pointer.Route(input));
        _application.Loop.On(FramePhase.DeviceEvents, () => Focus.Route(input));
        _application.Loop.On(FramePhase.Tweens, AdvanceAnimations);
        _application.Loop.On(FramePhase.Layout, UpdateCanvases);
    }

    public RebuildQueue Rebuilds { get; }
    public Focus Focus { get; }
    public PointerRouter Pointer { get; }

    /// <summary>For texts that name no font.</summary>
    public Font? DefaultFont { get; set; }

    /// <summary>A two-letter code. It chooses between the Chinese, Japanese and Korean forms of a shared character.</summary>
    public string Language
    {
        get;
        set
        {
            field = value;
            foreach (var canvas in Canvases)
            {
                canvas.SceneObject.GetAllInChildren<Text>().ForEach(static text => text.Reshape());
            }
        }
    } = "en";

    /// <summary>Goes up whenever something may look different or lie elsewhere.</summary>
    internal int Version { get; private set; }

    internal List<Canvas> Canvases { get; } = [];

    /// <summary>All that is on the screen, from back to front. It is only worked out when somebody asks.</summary>
    internal GraphicList DrawList
    {
        get
        {
            if (_drawListVersion != Version)
            {
                _drawListVersion = Version;
                _drawList.Collect(Canvases, _application.Device.ScreenSize);
            }

            return _drawList;
        }
    }

    /// <summary>Fits the canvases to the screen and does all pending layout. Every frame does so before it draws.</summary>
    public void UpdateCanvases()
    {
        for (var i = 0; i < Canvases.Count; i++)
        {
            Canvases[i].Follow();
        }

        Rebuilds.Run();
    }

    /// <summary>The foremost graphic that takes the pointer at a place in pixels from the lower left.</summary>
    public Graphic? Raycast(Vector2 screenPoint) => DrawList.Raycast(screenPoint, null);

    /// <summary>Adds all that take the pointer there to <paramref name="hits"/>, the foremost first.</summary>
    public void RaycastAll(Vector2 screenPoint, List<Graphic> hits) => DrawList.Raycast(screenPoint, hits);

    internal void MarkChanged() => Version++;

    internal void Animate(IAnimated animated)
    {
        if (!_animated.Contains(animated))
        {
            _animated.Add(animated);
        }
    }

    private void AdvanceAnimations()
    {
        for (var i = _animated.Count - 1; i >= 0; i--)
        {
            if (!_animated[i].Advance(_application.Clock))
            {
                _animated.RemoveAt(i);
            }
        }
    }
}
