using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>What one view can see: its frustum, narrowed for each room to the openings that lead there.</summary>
internal sealed class Sight
{
    /// <summary>An eye this near an opening is taken to stand in it.</summary>
    private const float Doorstep = 0.35f;

    /// <summary>A moving thing this near a room may be in its wall, as a door is.</summary>
    private const float WallDepth = 0.5f;

    private Rect[] _windows = [];
    private Frustum[] _frustums = [];
    private Frustum _whole;
    private Matrix4x4 _worldToClip;
    private LevelLighting? _level;
    private Vector3 _eye;
    private float? _mirror;

    /// <summary>The room that the eye is in; -1 if it is in none.</summary>
    public int EyeRoom { get; private set; }

    /// <summary>Looks anew. Without a level, or from outside its rooms, only the frustum counts.</summary>
    /// <param name="mirror">The height of the floor that the matrix looks into, if it is a mirrored one.</param>
    public void Look(in Matrix4x4 worldToClip, Vector3 eye, LevelLighting? level, float? mirror = null)
    {
        (_worldToClip, _eye, _level, _mirror) = (worldToClip, eye, level, mirror);
        _whole = Frustum.Through(worldToClip, Frustum.WholeView);
        EyeRoom = level?.RoomAt(eye) ?? -1;
        if (level is null)
        {
            return;
        }

        if (_windows.Length != level.Rooms.Length)
        {
            (_windows, _frustums) = (new Rect[level.Rooms.Length], new Frustum[level.Rooms.Length]);
        }

        if (EyeRoom < 0 || level.Openings.Length == 0)
        {
            Array.Fill(_windows, Frustum.WholeView);
        }
        else
        {
            Array.Clear(_windows);
            Enter(EyeRoom, Frustum.WholeView, level.Openings);
        }

        for (var room = 0; room < _windows.Length; room++)
        {
            _frustums[room] = Frustum.Through(worldToClip, _windows[room]);
        }
    }

    public bool SeesRoom(int room) => !IsRoom(room) || !_windows[room].IsEmpty;

    /// <summary>The share of the picture that a room can cover.</summary>
    public float ShareOf(int room) => IsRoom(room) ? _windows[room].Width * _windows[room].Height / 4 : 1;

    /// <summary>The frustum for what is fixed in a room; the whole one for -1.</summary>
    public ref readonly Frustum FrustumOf(int room) => ref IsRoom(room) ? ref _frustums[room] : ref _whole;

    public bool Sees(Renderer renderer, Bounds bounds)
    {
        if (renderer.RoomIndex >= 0)
        {
            return SeesRoom(renderer.RoomIndex) && FrustumOf(renderer.RoomIndex).Touches(bounds);
        }

        return renderer.AllowOcclusionWhenDynamic ? Sees(bounds) : _whole.Touches(bounds);
    }

    public bool Sees(Bounds bounds)
    {
        if (_level is null || !_whole.Touches(bounds))
        {
            return _whole.Touches(bounds);
        }

        var reach = bounds.Expanded(WallDepth);
        var (home, isNearRoom) = (_level.RoomAt(bounds.Center), false);
        for (var room = 0; room < _windows.Length; room++)
        {
            if (!_level.Rooms[room].Bounds.Intersects(reach))
            {
                continue;
            }

            isNearRoom = true;
            if (SeesRoom(room) && _frustums[room].Touches(bounds) && !IsDeepInside(home, room, bounds))
            {
                return true;
            }
        }

        // What is far from all rooms, such as something in the sky, is seen from each of them.
        return !isNearRoom;
    }

    /// <summary>For what is deep inside its own room, a street that surrounds the building does not count.</summary>
    private bool IsDeepInside(int home, int room, Bounds bounds)
    {
        if (home < 0 || home == room)
        {
            return false;
        }

        var walls = _level!.Rooms[home].Bounds;
        return _level.Rooms[room].Bounds.Contains(walls.Center)
            && walls.Expanded(0.1f).Contains(bounds.Min)
            && walls.Expanded(0.1f).Contains(bounds.Max);
    }

    private bool IsRoom(int room) => _level is not null && (uint)room < _windows.Length;

    private bool IsShut(Bounds opening)
    {
        foreach (var portal in _level!.Application.Rendering.OcclusionPortals.All)
        {
            if (!portal.IsOpen && portal.Bounds.Intersects(opening))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The floor before an opening shows the opening's reflection; that behind it is seen through the opening itself.</summary>
    private Bounds WithReflection(Bounds opening) =>
        _mirror is { } height ? opening.Including(opening.Min with { Y = 2 * height - opening.Max.Y }) : opening;

    private void Enter(int room, Rect window, Opening[] openings)
    {
        const float Slack = 1e-4f;
        var known = _windows[room];
        if (!known.IsEmpty)
        {
            window = known.Union(window);
            if (window.Width <= known.Width + Slack && window.Height <= known.Height + Slack)
            {
                return;
            }
        }

        _windows[room] = window;
        foreach (var (bounds, first, second) in openings)
        {
            if ((first != room && second != room) || IsShut(bounds))
            {
                continue;
            }

            var through = bounds.Expanded(Doorstep).Contains(_eye)
                ? window
                : window.Intersection(Frustum.Project(_worldToClip, WithReflection(bounds)));
            if (!through.IsEmpty)
            {
                Enter(first + second - room, through, openings);
            }
        }
    }
}
