using System.Runtime.CompilerServices;

namespace Engine.Net;

public sealed partial class NetworkObject
{
    private int[] _words = [];
    private int[] _announced = [];
    private (NetworkBehaviour Owner, StateField Field)[] _watched = [];
    private StateHistory? _predictions;

    // True while it stands in every list that a write would put it in, which makes further writes cheap.
    private bool _isNoted;
    private bool _isListedAsWritten;
    private bool _isListedAsUnannounced;

    /// <summary>The header word, then the slices of its behaviours.</summary>
    internal int[] Words
    {
        get
        {
            _behaviours ??= Assemble();
            return _words;
        }
    }

    /// <summary>The words before the changes that are being announced.</summary>
    internal int[] Previous { get; private set; } = [];

    internal bool IsAnnouncing { get; private set; }

    /// <summary>What this client has worked out for the ticks that the authority has not confirmed yet.</summary>
    internal StateHistory Predictions => _predictions ??= new StateHistory(_words.Length);

    /// <summary>The tick of its last change if the frame shows nothing from before that; else 0.</summary>
    internal int SettledTick => ShownHistory.NewestTick is var tick && tick <= ShownSpan.From ? tick : 0;

    private StateHistory ShownHistory => IsPredicted ? Predictions : Replica!.History;

    private RenderSpan ShownSpan => IsProxy ? Runner.ViewSpan : Runner.SimulationSpan;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void NoteWrite()
    {
        if (!_isNoted)
        {
            Enlist();
        }
    }

    /// <summary>The world has taken it from its list of written objects.</summary>
    internal void ForgetWrite() => _isNoted = _isListedAsWritten = false;

    /// <summary>On a client: takes over the authority's newest words, and with them who controls it.</summary>
    internal void Confirm()
    {
        Replica!.History.Newest.CopyTo(_words);
        var isPredicted = HasInputAuthority;
        if (isPredicted && !IsPredicted)
        {
            Predictions.Clear();
        }

        (IsPredicted, IsProxy, _isNoted) = (isPredicted, !isPredicted, false);
        ListAsUnannounced();
    }

    /// <summary>Calls the change method of each watched property that differs from what was last announced.</summary>
    internal void Announce()
    {
        _isNoted = _isListedAsUnannounced = false;
        var current = IsProxy ? Replica!.History.Newest : _words;
        if (!IsValid || current.SequenceEqual(_announced))
        {
            return;
        }

        var (id, previous, announced) = (Id, _announced, Previous);
        current.CopyTo(announced);
        (Previous, _announced, IsAnnouncing) = (previous, announced, true);
        foreach (var (owner, field) in _watched)
        {
            var start = owner.WordOffset + field.Offset;
            if (
                Id == id
                && !owner.IsDestroyed
                && !previous.AsSpan(start, field.Size).SequenceEqual(announced.AsSpan(start, field.Size))
            )
            {
                Tell(owner, field);
            }
        }

        IsAnnouncing = false;
    }

    /// <summary>The words that a frame shows. Within a tick, what this peer simulates is shown as it is.</summary>
    internal WordBlend Blend()
    {
        var (history, span) = (ShownHistory, ShownSpan);
        if (history.IsEmpty || (Runner.IsInTick && !IsProxy))
        {
            return new WordBlend(_words, _words, 0);
        }

        return history.NewestTick <= span.From
            ? new WordBlend(history.Newest, history.Newest, 0)
            : new WordBlend(history.Nearest(span.From), history.Nearest(span.To), span.Alpha);
    }

    private void Tell(NetworkBehaviour owner, StateField field)
    {
        try
        {
            field.OnChanged!(owner);
        }
        catch (Exception exception)
        {
            Application.Log.Exception(exception, owner);
        }
    }

    private void LayOut(IEnumerable<NetworkBehaviour> behaviours)
    {
        var size = Replica.HeaderWord + 1;
        foreach (var behaviour in behaviours)
        {
            behaviour.WordOffset = size;
            size += behaviour.Layout.Size;
        }

        if (size > WordDelta.MostWords)
        {
            throw new InvalidOperationException(
                $"'{SceneObject}' has {size} words of networked state; {WordDelta.MostWords} are allowed."
            );
        }

        _words = new int[size];
        _watched = [.. behaviours.SelectMany(owner => owner.Layout.Watched.Select(field => (owner, field)))];
        if (_watched.Length > 0)
        {
            (_announced, Previous) = (new int[size], new int[size]);
        }
    }

    private void ResetChanges()
    {
        _isNoted = _isListedAsWritten = _isListedAsUnannounced = false;
        _words.AsSpan(0, _announced.Length).CopyTo(_announced);
    }

    private void Enlist()
    {
        _isNoted = true;
        if (!IsPredicted && !_isListedAsWritten)
        {
            _isListedAsWritten = true;
            Runner.World.Written.Add(this);
        }

        if (!IsProxy)
        {
            ListAsUnannounced();
        }
    }

    private void ListAsUnannounced()
    {
        if (_watched.Length > 0 && !_isListedAsUnannounced)
        {
            _isListedAsUnannounced = true;
            Runner.World.Unannounced.Enqueue(this);
        }
    }
}
