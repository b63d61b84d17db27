namespace Engine.Net;

// A guest's objects run the very ticks that he has predicted, with the inputs that he gave. Where these come late, his
// objects wait, and then catch up within one tick of the host's: a gap in his line takes nothing from him.
internal sealed partial class AuthorityPeer
{
    public override void TakeInputs()
    {
        foreach (var guest in _guests)
        {
            Serve(guest);
            guest.NoteSilence(Runner.Tick);
            if (guest.ServedTick < Runner.Tick)
            {
                Runner.Schedule.HoldBack(guest.Player);
            }
        }
    }

    /// <summary>Runs what a guest's objects have missed, as far as his inputs have come.</summary>
    private void Serve(Guest guest)
    {
        var (present, served) = (Runner.Tick, guest.ServedTick);
        while (guest.ServedTick < present && guest.TryServe(present, out var missing))
        {
            if (missing is not null)
            {
                Runner.Tell(
                    (guest.Player, missing),
                    static (listener, runner, told) => listener.OnInputMissing(runner, told.Player, told.missing)
                );
            }

            if (guest.ServedTick < present)
            {
                CatchUp(guest, isFirst: guest.ServedTick == served + 1);
            }
        }

        // Whoever has caught up by a part sets out anew from there.
        for (var tick = guest.ServedTick == served ? present : guest.ServedTick + 1; tick <= present; tick++)
        {
            ForPoses(guest, tick - guest.HeardTick, static (pose, silence) => pose.GoOnUnheard(silence));
        }
    }

    private void CatchUp(Guest guest, bool isFirst)
    {
        if (isFirst)
        {
            ForPoses(guest, 0, static (pose, _) => pose.TakeBackUnheard());
            Runner.Schedule.PrepareRepeats(guest.Player);
        }

        Runner.RunLateTick(guest.ServedTick);
        ForPoses(guest, 0, static (pose, _) => pose.Store());
    }

    private void ForPoses(Guest guest, int detail, Action<PoseBehaviour, int> work)
    {
        foreach (var replica in _replicas)
        {
            if (replica.Instance is { } instance && instance.InputAuthority == guest.Player)
            {
                foreach (var pose in instance.Poses)
                {
                    work(pose, detail);
                }
            }
        }
    }
}
