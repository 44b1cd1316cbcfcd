namespace Nimbara.HelpDesk;

/// <summary>The way to the customer support.</summary>
public sealed class HelpDeskManager : Component
{
    /// <summary>There is a support that answers.</summary>
    public static bool ENABLED { get; internal set; }
}
