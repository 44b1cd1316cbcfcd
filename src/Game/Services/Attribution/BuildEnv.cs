namespace Nimbara;

/// <summary>Where the build is meant to run.</summary>
public enum BuildEnv
{
    Staging = 0,
    Production = 1,
}
