using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A place where officers who know of nobody stand for a while, looking along its forward axis.</summary>
public sealed class PolicePost : Component;

/// <summary>Chooses one of the level's posts by chance. Fails if it is the last one again, or taken.</summary>
public sealed class PickPost : ActionTask<Lookout>
{
    private List<PolicePost> _posts = [];
    private PolicePost? _last;

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> View { get; init; } = new();

    protected override string? Init()
    {
        _posts = Agent.Application.Scenes.FindAll<PolicePost>();
        return null;
    }

    protected override void Start()
    {
        var post = _posts is [] ? null : Agent.Application.Random.Pick(_posts);
        if (post is null || post == _last || Agent.IsTaken(post.Transform.Position))
        {
            End(success: false);
            return;
        }

        _last = post;
        Position.Value = post.Transform.Position;
        View.Value = post.Transform.TransformPoint(new(0, 1.4f, 8));
        End(success: true);
    }
}
