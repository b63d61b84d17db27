namespace RadazUvodarIderezi.Scripts.Heist;

public interface IInterstitial
{
    void DisplayInterstitial();
}

/// <summary>Lets a match's cards show one at a time, in the order of their asking.</summary>
public sealed class InterstitialQueue
{
    private readonly Queue<IInterstitial> _interstitialQueue = [];
    private bool _isDisplaying;

    /// <summary>Whether something that cannot wait is shown in place of the card.</summary>
    public bool IsInterrupted { get; set; }

    public void Enqueue(IInterstitial interstitial)
    {
        if (!_isDisplaying)
        {
            _isDisplaying = true;
            interstitial.DisplayInterstitial();
        }
        else if (!_interstitialQueue.Contains(interstitial))
        {
            _interstitialQueue.Enqueue(interstitial);
        }
    }

    /// <summary>Called by the card that has just closed: shows the next.</summary>
    public void Dequeue()
    {
        _isDisplaying = _interstitialQueue.TryDequeue(out var next);
        next?.DisplayInterstitial();
    }
}
