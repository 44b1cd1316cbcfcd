namespace Nimbara.Debug;

/// <summary>How soon a bug has to be fixed. The numbers are the places in the composer's list.</summary>
public enum ReportPriorityLevel
{
    Undefined = 0,
    Highest = 1,
    High = 2,
    Medium = 3,
    Low = 4,
    Lowest = 5,
}

/// <summary>How bad a bug is. The numbers are the places in the composer's list.</summary>
public enum BugSeverityLevel
{
    Undefined = 0,
    Blocker = 1,
    Critical = 2,
    Major = 3,
    Minor = 4,
    Trivial = 5,
}
