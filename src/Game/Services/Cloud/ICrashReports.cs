namespace Drennic.Cloud;

/// <summary>Tells the game's makers what went wrong.</summary>
public interface ICrashReports
{
    /// <summary>Something that the game survived.</summary>
    void Record(Exception exception);

    /// <summary>Goes along with the reports.</summary>
    void Note(string text);
}
