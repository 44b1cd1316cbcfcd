namespace Drennic.Social;

/// <summary>The social network, as far as the game needs it.</summary>
public interface ISocialNetwork
{
    bool IsStarted { get; }

    void Start(Action started);

    void ReportActivation();
}

/// <summary>Stands in for a network: it starts at once, and reports to nobody.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    public bool IsStarted { get; private set; }

    public void Start(Action started)
    {
        IsStarted = true;
        MainThread.Post(started);
    }

    public void ReportActivation() { }
}
