// Lets the engine draw consecutive objects with the same mesh, material and overrides in one call.
#ifdef VERTEX
uniform mat4 uCopies[31];

mat4 instanceWorld()
{
    return gl_InstanceID == 0 ? uWorld : uCopies[max(0, gl_InstanceID - 1)];
}
#endif
